using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The barrier across the season's track, with the dusk that lies over all above it.</summary>
public sealed class LockLineLayout
{
    /// <summary>Seconds from "Hide" until the line may move.</summary>
    public const float OpenTime = .7f;

    internal LockLineLayout(RectTransform behind, RectTransform before)
    {
        Dusk = Kit.Group(behind, "Dusk").Along(Anchors.Bottom, 0);
        Dusk.AddComponent<Image>(image =>
        {
            image.Color = Tone.Night.Face.Fade(.78f);
            image.IsHitTestable = false;
        });
        Line = Kit.Group(before, "Lock Line").Along(Anchors.Bottom, 0);
        Fittings.Plate(Line, SeasonPanels.Barrier, Canvas.Width, 20, "Pole");
        var holder = Kit.Group(Line, "Lock");
        EventSprites.Add(holder, "padlock", "Padlock").Rect.At(Anchors.Center, 0, 0, 92, 92);
        Lock = holder.SceneObject.AddEventSkeleton("Padlock", "Idle");
        Burst = Sparkles.Burst(Line, 24, 6).Lifted();
        PoleSparks = Sparkles.Burst(Line, 30, 1).Lifted();
        PoleSparks.Shape = EmitterShape.Box;
        PoleSparks.ShapeSize = new(Canvas.Width, 0, 0);
        Animator = Line.SceneObject.AddEventAnimator("LockLine");
    }

    /// <summary>These two are moved together; the dusk is made as high as the track.</summary>
    public RectTransform Line { get; }
    public RectTransform Dusk { get; }

    /// <summary>Knows "Show", "ForceShow", "Hide" and "ShortHide".</summary>
    public Animator Animator { get; }

    public Skeleton Lock { get; }

    /// <summary>From the lock, and along the whole pole.</summary>
    public Particles Burst { get; }
    public Particles PoleSparks { get; }
}
