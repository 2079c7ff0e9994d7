/*
 * Builds the overlay in two branches below one canvas: a banner in a group with its own scaler,
 * and a full-screen page whose texts sit in a design frame. The objects are made first, and the
 * callback of AddComponent then hands them to the AdvertisingEditorCanvas, which is how the
 * overlay gets hold of them.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.Advertising.Simulator;
using Modules.UiKit;

namespace Metagame.Advertising;

/// <summary>The template of the ad simulator's overlay.</summary>
static class AdSimulatorLayout
{
    /// <summary>
    /// The three lines run downwards from the module through the timer to the placement, 220 and
    /// 210 units apart, which leaves room for the giant timer digits.
    /// </summary>
    const float TextWidth = 640, ModuleY = -420, TimerY = -640, PlacementY = -850;
    const float BannerPadding = 8;

    public static SceneObject Build()
    {
        var screen = Canvas.Make(AdvertisingEditorCanvas.TemplatePath, SpotView.SortingOrder).Transform;
        var pixels = Kit.Group(screen, "Pixels").AddComponent<CanvasScaler>();
        var banner = Kit.Panel(pixels.Transform, Surfaces.Sheet, name: "Banner").Rect;
        var fullScreen = Kit.Backdrop(screen, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Night, Palette.Ink)).Transform;
        var stage = Kit.DesignFrame(fullScreen);
        return screen.AddComponent<AdvertisingEditorCanvas>(overlay =>
        {
            overlay.canvasScaler = pixels;
            overlay.bannerView = banner.AddComponent<BannerView>(view =>
            {
                view.viewRect = banner;
                view.viewText = Kit.Text(banner, "", TextStyles.Label);
                // The text follows the size of the banner and keeps 8 units clear of its edges.
                view.viewText.Rect.Fill(BannerPadding);
            });
            overlay.fullScreenAdView = fullScreen.SceneObject;
            overlay.fullScreenAdText = AddLine(TextStyles.Title, ModuleY);
            overlay.timerText = AddLine(TextStyles.Title.At(FontSizes.Giant), TimerY);
            overlay.placementText = AddLine(TextStyles.Heading, PlacementY);
            // The button has to bring an EscapeButton along, because the next statement uses it
            // without a null check.
            overlay.closeButton = Booth.CloseButton(fullScreen);
            // Escape is the simulator's own hot key, and closes with another result than the button does.
            overlay.closeButton.GetComponent<EscapeButton>()!.Enabled = false;
        }).SceneObject;

        // Adds an empty line to the design frame, horizontally at 0, so that only its style and
        // height differ from the others.
        Label AddLine(TextStyle style, float y)
        {
            var label = Kit.Text(stage, "", style, TextWidth);
            label.Put(0, y);
            return label;
        }
    }
}
