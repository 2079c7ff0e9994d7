/*
 * Builds the strip for a screen and wires its parts into a UiModeProgress, which fills it at run
 * time. Add makes the groove, the empty row, the two icons, the colours and the pulse, while
 * MakeLine makes the segment that the strip copies once for each level. Add loads that segment by
 * its asset key, so the key must be registered before Add runs.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The progress strip between the icons of two lands, with one segment for each level.</summary>
static class ModeStripTemplate
{
    const float Height = 38, Border = 7;

    public static UiModeProgress Add(Transform screen)
    {
        const float Width = 440, Y = -146, IconOverhang = 4, PulseSeconds = .7f, PulseScale = 1.12f;
        var root = Booth.Painted(screen, "Progress", Surfaces.Groove, Width, Height).At(Anchors.Top, 0, Y);
        return root.AddComponent<UiModeProgress>(strip =>
        {
            strip.linesParent = AddRow(root);
            strip.lineProgressPrefab = Assets.Load<SceneObject>(EventMenuContent.ModeLine)!;
            strip.currentBackgroundIcon = AddIcon(root, "From", Anchors.Left, -IconOverhang);
            strip.nextBackgroundIcon = AddIcon(root, "To", Anchors.Right, IconOverhang);
            // UiModeProgress looks up a line's colour here and falls back to black, so each state
            // that it gives to a line needs an entry.
            strip.stateInfo =
            [
                new() { state = UiModeProgress.State.Completed, color = Tone.Go.Light },
                new() { state = UiModeProgress.State.Current, color = Tone.Gold.Light },
                new() { state = UiModeProgress.State.NotOpened, color = Color.Hex(0x8B7A86) },
            ];
            // The tint starts from the same gold as the Current entry, so the pulse begins without
            // a jump in colour.
            strip.currentColorAnimation = TweenPresets.Tint(PulseSeconds, Tone.Gold.Light, Palette.Cream).Pulsing();
            strip.currentScaleAnimation = TweenPresets.Scale(PulseSeconds, from: 1, PulseScale).Pulsing();
        });
    }

    /// <summary>One segment, which the strip tints.</summary>
    public static SceneObject MakeLine()
    {
        const float Size = Height - 2 * Border, Radius = 6;
        return Kit.Group(null, "Line", Size, Size).AddComponent<Image>(image =>
        {
            image.Radius = Radius;
            image.IsHitTestable = false;
        }).SceneObject;
    }

    static RectTransform AddRow(RectTransform strip)
    {
        const float SidePadding = 42, Gap = 5;
        var lines = Kit.Group(strip, "Lines").Fill(SidePadding, Border, SidePadding, Border);
        lines.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Spacing = Gap;
            row.SizesWidth = true;
            row.SpreadsWidth = true;
            row.Alignment = Anchors.Center;
        });
        return lines;
    }

    /// <summary>
    /// The sign of the offset pushes the icon outwards: negative at the left end, positive at the
    /// right. The sprite comes later, from Initialization.
    /// </summary>
    static Image AddIcon(RectTransform strip, string name, Vector2 anchor, float x)
    {
        const float Size = 92;
        var icon = EventSprites.Slot(strip, Size, objectName: name);
        icon.Frame().At(anchor, x, 0);
        return icon;
    }
}
