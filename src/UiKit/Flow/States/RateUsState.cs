namespace Modules.UiKit.FlowKit;

/// <summary>Open while the player is asked for stars.</summary>
public sealed class RateUsState : SequencerState
{
    public override void OnEnter()
    {
        base.OnEnter();
        RateUsPopup.OnExit += CloseState;
        if (!RateUsPopup.Show()) CloseState();
    }

    public override void OnExit()
    {
        RateUsPopup.OnExit -= CloseState;
        base.OnExit();
    }
}
