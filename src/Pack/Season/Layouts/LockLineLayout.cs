using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The barrier across the season's track, and the shade over the locked levels. Both span a wide window.</summary>
public sealed class LockLineLayout
{
    /// <summary>Seconds from "Hide" until the line may move.</summary>
    public const float OpenTime = .7f;

    const float ShadeAlpha = .78f, PoleHeight = 20, PadlockSize = 92;

    /// <param name="background">The parent of the shade, behind the cells.</param>
    /// <param name="foreground">The parent of the line, in front of them.</param>
    internal LockLineLayout(RectTransform background, RectTransform foreground)
    {
        Shade = Kit.Group(background, "Dusk").StretchAlong(Anchors.Bottom, 0);
        Shade.AddComponent<Image>(image =>
        {
            image.Color = Tone.Night.Face.Fade(ShadeAlpha);
            image.IsHitTestable = false;
            image.Bleeds = true;
        });
        Line = Kit.Group(foreground, "Lock Line").StretchAlong(Anchors.Bottom, 0);
        Booth.Painted(Line, "Pole", SeasonPanels.Barrier, Canvas.Width, PoleHeight).GetComponent<Surface>()!.Bleeds = true;
        var padlock = Kit.Group(Line, "Lock");
        EventSprites.Add(padlock, "padlock", "Padlock").Rect.At(Anchors.Center, 0, 0, PadlockSize, PadlockSize);
        Lock = padlock.SceneObject.AddEventSkeleton("Padlock", "Idle");
        LockBurst = Sparkles.Burst(Line, count: 24, speed: 6).AboveControls();
        PoleSparks = Sparkles.Burst(Line, count: 30, speed: 1).AboveControls();
        PoleSparks.Shape = EmitterShape.Box;
        PoleSparks.ShapeSize = new(Canvas.Width, 0, 0);
        Animator = Line.SceneObject.AddEventAnimator("LockLine");
    }

    /// <summary>These two move together. The screen makes the shade as high as the track.</summary>
    public RectTransform Line { get; }
    public RectTransform Shade { get; }

    /// <summary>Triggers: "Show", "ForceShow", "Hide" and "ShortHide".</summary>
    public Animator Animator { get; }

    public Skeleton Lock { get; }
    public Particles LockBurst { get; }
    public Particles PoleSparks { get; }
}
