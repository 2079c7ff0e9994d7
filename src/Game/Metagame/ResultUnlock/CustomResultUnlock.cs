using Art.Builder;
using Engine;
using Modules.UiKit;
using Modules.UiKit.Builder;

/// <summary>The game's result screen, which adds haptics and shows the next building as the stars' target.</summary>
public sealed class CustomResultUnlock : UiScreenResultUnlock
{
    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        // The target is the building that comes next: its blueprint fills with colour as the stars arrive.
        if (BuilderService.Service?.UnlockService.NextItem is { } next)
        {
            hammerFrontImage = next.Variants[0].Sprite;
            hammerBackImage = BuilderArt.PlanOf(next.Id);
        }
        base.Initialize(screenSettings, stateEvents);
        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
    }

    protected override void OnStarAppeared(int starIndex)
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        base.OnStarAppeared(starIndex);
    }

    protected override void OnStarArrived(int starIndex)
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        base.OnStarArrived(starIndex);
    }

    protected override void MoneyWidget_OnFlightEnd()
    {
        base.MoneyWidget_OnFlightEnd();
        Env.Instance.Taptic.Make(HapticPreset.MediumImpact);
    }
}
