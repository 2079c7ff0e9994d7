using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame.Advertising;

/// <summary>The template of the <see cref="SpotView"/>: the brand, the set before turning rays, the slogan, and the countdown.</summary>
static class SpotLayout
{
    const float BrandY = -196, RaysSize = 1000, RaysY = -610, FloorY = -752, PromiseY = -1046, PunchlineY = -1136, ProgressY = -1228;
    const float TextWidth = 660, SetScale = 148, SetTilt = 14, RaysAlpha = .55f;

    /// <summary>In front of the models of any screen behind the spot, which share its depth buffer.</summary>
    const float SetDepth = -20000;

    public static SceneObject Build()
    {
        var screen = Canvas.Make("Spot", SpotView.SortingOrder).Transform;
        var stage = Booth.CreateStage(screen, Surfaces.Dim);
        var rays = Kit.Rays(stage, RaysSize);
        rays.Alpha = RaysAlpha;
        rays.Put(0, RaysY);
        var floor = Booth.ModelRoot(Kit.Group(stage, "Set").Put(0, FloorY), SetScale, SetTilt);
        floor.LocalPosition = new(0, 0, SetDepth);
        return screen.AddComponent<SpotView>(view =>
        {
            view.backdrop = screen.GetComponentInChildren<Surface>(includeInactive: true)!;
            view.floor = floor;
            view.brand = Booth.Title(stage, "", BrandY);
            view.brand.Rect.Width = TextWidth;
            view.setButton = AddSetButton(stage);
            AddSlogan(view, stage);
            AddCountdown(view, screen, stage);
        }).SceneObject;
    }

    static Button AddSetButton(RectTransform stage) =>
        Kit.Group(stage, "Click Area", TextWidth, TextWidth).Put(0, RaysY).AddHitArea().AddComponent<Button>();

    static void AddSlogan(SpotView view, RectTransform stage)
    {
        const float SignWidth = 600, SignHeight = 84, SignTilt = 2;
        view.promise = Kit.Text(stage, "", TextStyles.Heading.At(FontSizes.XLarge), TextWidth);
        view.promise.Put(0, PromiseY);
        view.punchline = Kit.Sign(stage, "", SignWidth, SignHeight, Tone.Danger);
        view.punchlineSign = view.punchline.SignRoot().Put(0, PunchlineY);
        view.punchlineSign.LocalAngles = new(0, 0, SignTilt);
        view.punchlineSign.AddComponent<PopInOnEnable>();
    }

    static void AddCountdown(SpotView view, Transform screen, RectTransform stage)
    {
        const float PlateWidth = 310, PlateHeight = 64, PlateX = 178, StatusWidth = 280, ProgressWidth = 560;
        var plate = Kit.Panel(screen, Surfaces.CounterBack, PlateWidth, PlateHeight, "Countdown").Rect
            .At(Anchors.TopLeft, PlateX, TopBar.Y);
        view.status = Kit.Text(plate, "", TextStyles.Count, StatusWidth);
        view.closeButton = Booth.CloseButton(screen);
        view.progress = Kit.Progress(stage, 0, Tone.Gold, ProgressWidth);
        view.progress.Put(0, ProgressY);
    }
}
