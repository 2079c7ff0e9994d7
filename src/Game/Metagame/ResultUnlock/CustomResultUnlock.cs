using Engine;
using Modules.UiKit;

/// <summary>The end of a won level, to be felt as well.</summary>
public sealed class CustomResultUnlock : UiScreenResultUnlock
{
    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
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
