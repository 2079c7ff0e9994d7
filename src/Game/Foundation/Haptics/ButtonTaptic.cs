using Engine;
using Engine.Interface;

/// <summary>Click haptics for the first button on this object or its children.</summary>
public sealed class ButtonTaptic : Component
{
    [Authored] public TapticType tapticType = TapticType.UseCommonSettings;

    protected override void OnStarted() => GetComponentInChildren<Button>(includeInactive: true)?.Clicked += Make;

    void Make()
    {
        var env = Env.Instance;
        env.Taptic.Make(tapticType == TapticType.UseCommonSettings ? env.UI.Config.Taptic_ButtonClick : tapticType);
    }
}
