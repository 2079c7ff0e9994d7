using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A cell of the free track.</summary>
public sealed class UiSeasonEventRewardSimpleElement : UiSeasonEventRewardElement
{
    public override SeasonEventRewardCategory SeasonEventRewardCategory => SeasonEventRewardCategory.Simple;
    public override Vector3 UnlockFxScale => Vector3.One;
    protected override bool ShouldSetBackNativeSize => true;
}

/// <summary>A cell that glitters until it is claimed.</summary>
public abstract class UiSeasonEventGlitteringRewardElement : UiSeasonEventRewardElement
{
    [Authored] public Particles[] idleEffects = [];

    public override void Deinitialize()
    {
        PlayIdleEffects(false);
        base.Deinitialize();
    }

    public override void SetState(SeasonEventRewardState state, bool isImmediately)
    {
        base.SetState(state, isImmediately);
        PlayIdleEffects(state is not (SeasonEventRewardState.None or SeasonEventRewardState.Claimed));
    }

    void PlayIdleEffects(bool isPlaying)
    {
        foreach (var effect in idleEffects) effect.SetPlaying(isPlaying);
    }
}

/// <summary>A cell of the second track.</summary>
public sealed class UiSeasonEventRewardPassElement : UiSeasonEventGlitteringRewardElement
{
    public override SeasonEventRewardCategory SeasonEventRewardCategory => SeasonEventRewardCategory.Pass;
    public override Vector3 UnlockFxScale => Vector3.One;
    protected override bool ShouldSetBackNativeSize => true;
}

/// <summary>The main reward above the last level. Once it is claimed it gives way to the bonus.</summary>
public sealed class UiSeasonEventRewardMainElement : UiSeasonEventGlitteringRewardElement
{
    internal static readonly Vector3 GrandFxScale = new(1.44f, 1.2f, 1);

    public override SeasonEventRewardCategory SeasonEventRewardCategory => SeasonEventRewardCategory.Main;
    public override Vector3 UnlockFxScale => GrandFxScale;
    protected override bool ShouldSetBackNativeSize => false;

    public override void SetState(SeasonEventRewardState state, bool isImmediately)
    {
        base.SetState(state, isImmediately);
        SceneObject.SetActive(!IsMainRewardClaimed);
    }
}

/// <summary>The bonus, which shows in the place of the main reward once that is claimed.</summary>
public sealed class UiSeasonEventRewardBonusElement : UiSeasonEventRewardElement
{
    public override SeasonEventRewardCategory SeasonEventRewardCategory => SeasonEventRewardCategory.Bonus;
    public override Vector3 UnlockFxScale => UiSeasonEventRewardMainElement.GrandFxScale;
    protected override bool ShouldSetBackNativeSize => false;

    public override void SetState(SeasonEventRewardState state, bool isImmediately)
    {
        base.SetState(state, isImmediately);
        SceneObject.SetActive(IsMainRewardClaimed);
    }
}
