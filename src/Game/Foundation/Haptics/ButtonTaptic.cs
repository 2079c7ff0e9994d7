using Engine;
using Engine.Interface;

/// <summary>Lets the first button on this object or below be felt when it is clicked.</summary>
public sealed class ButtonTaptic : Component
{
    [Authored] TapticType tapticType = TapticType.UseCommonSettings;

    protected override void OnStarted() => GetComponentInChildren<Button>(includeInactive: true)?.Clicked += Make;

    void Make()
    {
        var env = Env.Instance;
        env.Taptic.Make(tapticType == TapticType.UseCommonSettings ? env.UI.Config.Taptic_ButtonClick : tapticType);
    }
}
