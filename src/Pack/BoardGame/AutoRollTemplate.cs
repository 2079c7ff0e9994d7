/*
 * Builds the auto-roll switch: a caption above a groove, a coloured light inside it, and a knob
 * that slides across. Everything is laid out in the off state. MonopolyAutoRollSwitcher then
 * receives the button, the knob, its two movements and the light's two colours, and does the
 * switching.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the auto-roll switch.</summary>
static class AutoRollTemplate
{
    const float Width = 128, Height = 110, CaptionWidth = 120, CaptionY = 34;
    /// <summary>
    /// KnobX is half the track's width less its end radius, 52 - 25 = 27, so the knob rests centred
    /// on a rounded end. At size 56 it overhangs the track by 3 on each outer side. Change these
    /// numbers together.
    /// </summary>
    const float TrackWidth = 104, TrackHeight = 50, TrackY = -16, KnobSize = 56, KnobX = 27, KnobSeconds = .14f;

    public static MonopolyAutoRollSwitcher Add(Transform parent)
    {
        Vector2 knobOff = new(-KnobX, 0), knobOn = new(KnobX, 0);
        // Off is the same colour with zero alpha, so a blend between the two changes only the
        // opacity, not the hue.
        Color trackOn = Tone.Go.Face, trackOff = trackOn.WithAlpha(0);

        var root = Kit.Group(parent, "Auto", Width, Height);
        Kit.Text(root, "AUTO", TextStyles.Count.At(FontSizes.Medium), CaptionWidth).Rect.At(Anchors.Center, 0, CaptionY);
        var track = Booth.Painted(root, "Groove", Surfaces.Groove, TrackWidth, TrackHeight).At(Anchors.Center, 0, TrackY);
        var tint = Kit.Filling(track, "Light").AddComponent<Image>(image =>
        {
            image.Color = trackOff;
            image.Radius = TrackHeight / 2;
        });
        var knob = Booth.Painted(track, "Knob", PaintKnob, KnobSize, KnobSize);
        knob.AnchoredPosition = knobOff;
        // The hit area belongs to the root, not the groove, so the caption can be tapped too.
        var button = root.AddHitArea().AddComponent<Button>();
        UiItemTemplate.AddSound(button, "Switch");

        return root.AddComponent<MonopolyAutoRollSwitcher>(switcher =>
        {
            switcher.button = button;
            switcher.toggleRectTransform = knob;
            // The two movements mirror each other: each starts where the other ends, and the first
            // starts where the knob was placed above. Otherwise the knob would jump.
            switcher.toEnableAnimation = TweenPresets.Move(KnobSeconds, knobOff, knobOn);
            switcher.toDisableAnimation = TweenPresets.Move(KnobSeconds, knobOn, knobOff);
            switcher.visualData = [new() { graphic = tint, enabledColor = trackOn, disabledColor = trackOff }];
        });
    }

    static void PaintKnob(Painter paint) => Bevel.Knob(paint, paint.Area.Center.X, paint.Area.Center.Y, KnobSize);
}
