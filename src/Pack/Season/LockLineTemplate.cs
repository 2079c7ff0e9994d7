/*
 * Builds the barrier and the shade that mark where the locked levels begin, and wires both to one
 * UiSeasonEventLockLine. They hang under different parents, the shade behind the cells and the
 * line in front, so the cells lie between them. The component sits on the line's root and holds a
 * reference to the shade, which is how one object controls both.
 */
using Art.Controls;
using Art.Events;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The barrier across the season's track, and the shade over the locked levels. Both span a wide window.</summary>
static class LockLineTemplate
{
    /// <param name="background">The parent of the shade, behind the cells.</param>
    /// <param name="foreground">The parent of the line, in front of them.</param>
    public static UiSeasonEventLockLine Add(RectTransform background, RectTransform foreground)
    {
        const float PoleHeight = 20, PadlockSize = 92, OpenSeconds = .7f, MoveSeconds = .5f;
        var shade = AddShade(background);
        var root = Kit.Group(foreground, "Lock Line").StretchAlong(Anchors.Bottom, 0);
        // Bleeds is set here as on the shade, so that pole and shade reach equally far.
        Booth.Painted(root, "Pole", SeasonPanels.Barrier, Canvas.Width, PoleHeight).GetComponent<Surface>()!.Bleeds = true;
        var padlock = Kit.Group(root, "Lock");
        EventSprites.Add(padlock, "padlock", "Padlock").Rect.At(Anchors.Center, 0, 0, PadlockSize, PadlockSize);
        return root.AddComponent<UiSeasonEventLockLine>(line =>
        {
            // The shade is no child of the line, so it has to be listed to go along with it.
            line.lockLineRoots = [root, shade];
            line.lockBackground = shade;
            // The shade gets one row more than its plain height.
            line.lockBackgroundAdditionalHeight = SeasonTemplate.RowHeight;
            line.lockSkeletonAnimation = padlock.SceneObject.AddEventSkeleton("Padlock", "Idle");
            line.lineLockTrailShineEffect = Sparkles.Burst(root, count: 24, speed: 6).AboveControls();
            line.lineDisappearEffect = AddPoleSparks(root);
            // Both fields hold the same particles, so any change to one effect changes the other.
            line.lineAppearEffect = line.lineDisappearEffect;
            line.animator = root.SceneObject.AddEventAnimator("LockLine");
            // The line waits until the padlock has opened: .7 s, then .5 s of movement, 1.2 s in
            // all. The tutorial offset below takes .35 s off the wait.
            line.lockLineMoveDelayAfterAnimation = OpenSeconds;
            // "ShortHide" takes half the time.
            line.tutorialDelayOffset = -OpenSeconds / 2;
            line.lockLineMoveAnimation = TweenPresets.Move(MoveSeconds);
            line.lockOpenSound = new() { soundKey = "Key" };
            line.lockCloseSound = new() { soundKey = "Locked" };
            line.lockMoveSound = new() { soundKey = "ShineUp" };
        });
    }

    /// <summary>The screen makes it as high as the track.</summary>
    static RectTransform AddShade(RectTransform parent)
    {
        const float Alpha = .78f;
        var shade = Kit.Group(parent, "Dusk").StretchAlong(Anchors.Bottom, 0);
        shade.AddComponent<Image>(image =>
        {
            image.Color = Tone.Night.Face.Fade(Alpha);
            // The shade spans the track, so it must let touches through to what lies beneath it.
            image.IsHitTestable = false;
            image.Bleeds = true;
        });
        return shade;
    }

    static Particles AddPoleSparks(RectTransform line)
    {
        var sparks = Sparkles.Burst(line, count: 30, speed: 1).AboveControls();
        sparks.Shape = EmitterShape.Box;
        // A box without height or depth is a line: the sparks start all along the pole instead of
        // at its middle.
        sparks.ShapeSize = new(Canvas.Width, 0, 0);
        return sparks;
    }
}
