/*
 * Shows on screen which haptic was played and how strong it is. Build starts the kit's services,
 * hooks a handler to the static Haptics.Played event, and then makes one button for each preset
 * key, which AddSound ties to its button. The handler does not know the buttons: it takes the
 * preset from the event, writes its name and shakes the icon by StrengthOf.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Showcases;

/// <summary>A button for each sound and haptic preset. The phone icon shakes in place of a vibration.</summary>
public sealed class HapticsShowcase : Showcase
{
    public override void Build()
    {
        KitServices.Start();
        var canvas = Canvas.Make("Haptics");
        ShowcasePage.AddBackdrop(canvas);
        var stage = Kit.DesignFrame(canvas.Transform);
        var phone = Kit.Icon(stage, "vibration", 110);
        phone.Rect.At(Anchors.Top, 0, -230);
        var presetLabel = Kit.Text(stage, "Press a button", TextStyles.Heading, 600);
        presetLabel.Rect.At(Anchors.Top, 0, -350);
        Haptics.Played += preset =>
        {
            presetLabel.Text = preset.ToString();
            // Completes a shake that is still running, so a quick second press does not start from
            // a displaced icon.
            Tweens.Kill(phone.Transform, complete: true);
            phone.Transform.ShakePosition(new(StrengthOf(preset), 0, 0), .25f, vibrato: 40);
        };

        int row = 0;
        foreach (string preset in UiSoundSettings.GetTapticPresetsKey())
        {
            var button = Kit.Button(stage, preset, Tone.Water, 420, 76);
            // Rows go down by 92: -430, -522, -614 and so on.
            button.Rect.At(Anchors.Top, 0, -430 - row++ * 92);
            UiItemTemplate.AddSound(button, preset);
        }
    }

    /// <summary>
    /// Sideways reach of the shake; a preset not named here gets the strongest, 24.
    /// </summary>
    static float StrengthOf(HapticPreset preset) => preset switch
    {
        HapticPreset.Selection => 5,
        HapticPreset.LightImpact => 10,
        HapticPreset.MediumImpact => 16,
        _ => 24,
    };
}
