/*
 * Shows a multiplier badge after a delay. Initialize writes the text and hides the root, Play
 * shows the root and starts the wait, and Deinitialize cancels what is pending.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.LiveOps;

/// <summary>The badge that shows the points multiplier during happy hours.</summary>
public class HappyHoursEvent : Component
{
    [Authored] public SceneObject root = null!;
    [Authored] public AnimationData sequenceAnimationData = new();
    [Authored] public Label multiplierText = null!;
    [Authored] public Follower[] boneFollowerGraphics = [];

    /// <summary>Unscaled seconds from <see cref="Play"/> until it appears.</summary>
    [Authored] public float forceAnimationDelay;

    /// <summary>The badge stays hidden until it is played.</summary>
    public virtual void Initialize(int pointsMultiplier)
    {
        multiplierText.Text = $"x{pointsMultiplier}";
        root.SetActive(false);
    }

    public virtual void Deinitialize() => Tweens.Kill(this);

    public virtual void Play()
    {
        root.SetActive(true);
        OnPlay();
    }

    protected virtual void OnPlay()
    {
        // Drops a reveal still pending from an earlier Play, so that the wait starts over.
        Tweens.Kill(this);
        var skeleton = sequenceAnimationData.skeletonGraphic;
        // The root is already active here, so the skeleton is hidden separately until the delay
        // has passed.
        skeleton.SceneObject.SetActive(false);
        this.CallAfter(forceAnimationDelay, () =>
        {
            skeleton.SceneObject.SetActive(true);
            sequenceAnimationData.PlayWithFollowers(boneFollowerGraphics);
        });
    }

    [Authored]
    public sealed class AnimationData : SpineAnimationSequencePlayer.Data;
}
