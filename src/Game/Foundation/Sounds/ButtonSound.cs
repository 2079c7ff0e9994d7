using Engine;
using Engine.Interface;

/// <summary>A click sound for the first button on this object or its children.</summary>
public sealed class ButtonSound : Component
{
    public enum Using
    {
        UseDefaultTrack = 0,
        UseSpecifiedTrackName = 1,
    }

    [Authored] public string buttonClickSound = "";
    [Authored] public Using usingValue;

    protected override void OnStarted() => GetComponentInChildren<Button>(includeInactive: true)?.Clicked += Play;

    void Play()
    {
        var sound = Env.Instance.Sound;
        if (usingValue == Using.UseSpecifiedTrackName) sound.Play(buttonClickSound);
        else sound.DefaultButtonClick.Play();
    }
}
