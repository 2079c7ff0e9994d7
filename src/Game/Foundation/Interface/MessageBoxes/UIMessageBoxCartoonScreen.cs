using Engine;
using Engine.Animation;
using Engine.Interface;
using Gameplay;

/// <summary>A story cartoon. It stays open after it has ended, until the lobby is left.</summary>
public abstract class UIMessageBoxCartoonScreen : UIMessageBox
{
    [Authored] public Button buttonContinue = null!;
    [Authored] public Skeleton cartoonSkeleton = null!;

    public virtual void Init(Action? onContinue)
    {
        buttonContinue.SceneObject.SetActive(false);
        Env.Instance.SoundManager?.StopAll();
        TimerComponent.Create(SceneObject, cartoonSkeleton[0]?.Clip.Length ?? 0, onContinue);
    }

    /// <summary>Schedules a haptic, in unscaled seconds from now.</summary>
    protected void PlayHapticAt(float seconds, HapticPreset preset) =>
        TimerComponent.Create(SceneObject, seconds, () => Env.Instance.Taptic.Make(preset));
}

/// <summary>The first cartoon: the princess is taken.</summary>
public sealed class UIMessageBoxFirstCartoon : UIMessageBoxCartoonScreen
{
    public override void Init(Action? onContinue)
    {
        base.Init(onContinue);
        PlayHapticAt(3.25f, HapticPreset.HeavyImpact);
        foreach (float plank in (ReadOnlySpan<float>)[7.2f, 7.4f, 7.6f]) PlayHapticAt(plank, HapticPreset.LightImpact);
        Env.Instance.Sound.FirstCartoon.Play();
    }
}

/// <summary>The second cartoon: a letter from the princess arrives.</summary>
public sealed class UIMessageBoxSecondCartoon : UIMessageBoxCartoonScreen
{
    public override void Init(Action? onContinue)
    {
        base.Init(onContinue);
        PlayHapticAt(3, HapticPreset.LightImpact);
        Env.Instance.Sound.SecondCartoon.Play();
    }
}
