using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The click of a button of the room builder: its own clip, or the default of the <see cref="BuilderSettingsHub"/>.</summary>
public sealed class ButtonSound : Component
{
    [Authored] public Button? currentButton;

    /// <summary>A note for authors. Whether <see cref="soundConfig"/> has a clip decides.</summary>
    [Authored] public bool isDefaultSound;
    [Authored] public SoundSettings soundConfig = new();

    SoundSettings currentConfig = null!;

    /// <summary>Gives a button of a template the builder's default click, in place of the kit's.</summary>
    public static void AddTo(Button button)
    {
        UiItemTemplate.AddSound(button, UiSoundSettings.DefaultButton, UiSoundTriggerType.None);
        button.AddComponent<ButtonSound>(sound =>
        {
            sound.currentButton = button;
            sound.isDefaultSound = true;
        });
    }

    protected override void OnCreated()
    {
        currentButton?.Clicked += PlaySound;
        currentConfig = soundConfig.soundClip != null ? soundConfig : BuilderSettingsHub.Instance.defaultButtonSound;
    }

    protected override void OnDestroyed() => currentButton?.Clicked -= PlaySound;

    void PlaySound() => currentConfig.PlayBy(Services.SoundManager);
}
