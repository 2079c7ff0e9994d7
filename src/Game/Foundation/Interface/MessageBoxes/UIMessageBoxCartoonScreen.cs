using Engine;
using Engine.Animation;
using Engine.Interface;
using Gameplay;

/// <summary>Tells a piece of the story. It stays where it is when it has ended: what follows takes its place.</summary>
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

    /// <summary>A small blow in the player's hand, in time with the picture.</summary>
    protected void ShakeAt(float seconds, HapticPreset preset) =>
        TimerComponent.Create(SceneObject, seconds, () => Env.Instance.Taptic.Make(preset));
}

/// <summary>How the princess was taken, and why the hero builds bridges.</summary>
public sealed class UIMessageBoxFirstCartoon : UIMessageBoxCartoonScreen
{
    public override void Init(Action? onContinue)
    {
        base.Init(onContinue);
        ShakeAt(3.25f, HapticPreset.HeavyImpact);
        foreach (float plank in (ReadOnlySpan<float>)[7.2f, 7.4f, 7.6f]) ShakeAt(plank, HapticPreset.LightImpact);
        Env.Instance.Sound.FirstCartoon.Play();
    }
}

/// <summary>A sign of life.</summary>
public sealed class UIMessageBoxSecondCartoon : UIMessageBoxCartoonScreen
{
    public override void Init(Action? onContinue)
    {
        base.Init(onContinue);
        ShakeAt(3, HapticPreset.LightImpact);
        Env.Instance.Sound.SecondCartoon.Play();
    }
}
