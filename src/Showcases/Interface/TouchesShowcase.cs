/*
 * Makes a button for each haptic preset and shows the preset that was played. Build starts the
 * services, draws the backdrop, and subscribes to Haptics.Played before the buttons exist.
 * AddSound gives a button its preset; the handler works from the event alone, so it answers any
 * haptic, whatever played it.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Showcases;

/// <summary>What buttons sound and feel like: one for each preset. The telephone shakes as a real one would.</summary>
public sealed class TouchesShowcase : Showcase
{
    public override void Build()
    {
        KitServices.Start();
        var canvas = Canvas.Make("Touches");
        Kit.Backdrop(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.FarGreen));
        var stage = Kit.Stage(canvas.Transform);
        var phone = Kit.Icon(stage, "vibration", 110);
        phone.Rect.At(Anchors.Top, 0, -230);
        var felt = Kit.Text(stage, "Press a button", TextStyles.Heading, 600);
        felt.Rect.At(Anchors.Top, 0, -350);
        Haptics.Played += preset =>
        {
            felt.Text = preset.ToString();
            // Brings a running shake to its end first; otherwise the new one would start from
            // wherever the icon happened to be.
            Tweens.Kill(phone.Transform, complete: true);
            phone.Transform.ShakePosition(new(StrengthOf(preset), 0, 0), .25f, vibrato: 40);
        };

        int row = 0;
        foreach (string preset in UiSoundSettings.GetTapticPresetsKey())
        {
            var button = Kit.Button(stage, preset, Tone.Water, 420, 76);
            // The increment sits inside the expression: the first button uses row 0 and stands at
            // -430, the next at -522.
            button.Rect.At(Anchors.Top, 0, -430 - row++ * 92);
            UiItemTemplate.AddSound(button, preset);
        }
    }

    /// <summary>
    /// Units the telephone moves sideways. Presets without a line of their own share 24.
    /// </summary>
    static float StrengthOf(HapticPreset preset) => preset switch
    {
        HapticPreset.Selection => 5,
        HapticPreset.LightImpact => 10,
        HapticPreset.MediumImpact => 16,
        _ => 24,
    };
}
