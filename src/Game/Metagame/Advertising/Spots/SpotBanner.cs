using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.Advertising.HouseAds;
using Modules.Libraries;
using Modules.UiKit;

namespace Metagame.Advertising;

/// <summary>The banner: a strip along one edge of the window. It reserves that strip, so no control ever lies under it.</summary>
public sealed class SpotBanner : Component, IBannerView
{
    /// <summary>Above screens, popups and covers; below the loader.</summary>
    const int SortingOrder = 15000;

    /// <summary>Of the window's height.</summary>
    const float HeightShare = .07f;

    const float CardWidth = 640, CardHeight = 90, Edge = 4, IconSize = 68, TextWidth = 520;
    const float IconX = IconSize / 2 + 14, TextX = -TextWidth / 2 - 20, BrandY = 17, SloganY = -21;

    [Authored] public Surface strip = null!;
    [Authored] public RectTransform card = null!;
    [Authored] public Image icon = null!;
    [Authored] public Label brand = null!, slogan = null!;

    bool isShown, isAtTop;

    public event Action? Clicked;

    /// <summary>The reserved pixels.</summary>
    static int Inset => Math.Max(Screen.TopInset, Screen.BottomInset);

    public static SceneObject Build()
    {
        var canvas = Canvas.Make("Banner", SortingOrder);
        canvas.FillsWindow = true;
        return canvas.AddComponent<SpotBanner>(static banner =>
        {
            banner.strip = Kit.Panel(banner.Transform, Surfaces.Dim, name: "Strip");
            banner.strip.AddComponent<Button>();
            banner.card = Kit.Group(banner.strip.Transform, "Card", CardWidth, CardHeight);
            banner.icon = Booth.RewardImage(banner.card, IconSize);
            banner.icon.Rect.At(Anchors.Left, IconX, 0);
            banner.brand = Kit.Text(banner.card, "", TextStyles.Heading.At(FontSizes.Large), TextWidth);
            banner.brand.Rect.At(Anchors.Right, TextX, BrandY);
            banner.slogan = Kit.Text(banner.card, "", TextStyles.Label.At(FontSizes.Tiny), TextWidth);
            banner.slogan.Rect.At(Anchors.Right, TextX, SloganY);
        }).SceneObject;
    }

    public void Show(int creative, MediationBannerPosition position)
    {
        var spot = Spot.Of(creative);
        isAtTop = position == MediationBannerPosition.TopCenter;
        icon.Icon = spot.Icon;
        brand.Text = spot.Brand;
        slogan.Text = $"{spot.Promise} {spot.Punchline}";
        strip.PaintCallback = paint =>
        {
            paint.Box(paint.Area.Widen(Edge, 0), 0, Palette.Ink);
            paint.Box(paint.Area.Widen(Edge, -Edge), 0, spot.Tint.Lighter(.8f), spot.Tint.Lighter(.5f));
        };
        isShown = true;
        UpdateReservation();
    }

    public void Hide()
    {
        isShown = false;
        strip.SceneObject.SetActive(false);
    }

    protected override void OnCreated() => strip.GetComponent<Button>()!.Clicked += () => Clicked?.Invoke();

    protected override void OnFrame() => UpdateReservation();

    protected override void OnLateFrame()
    {
        if (strip.IsActive) Fit(Inset);
    }

    /// <summary>
    /// Reserving or freeing the strip moves the whole game, so it waits until a drag has dropped, and for the end of a spot,
    /// after which the banner usually comes back.
    /// </summary>
    void UpdateReservation()
    {
        if (isShown != Inset > 0 && Pointers.Primary is { IsHeld: false, IsReleased: false } && SpotView.Current == null)
            Screen.SetInsets(isShown && isAtTop ? HeightShare : 0, isShown && !isAtTop ? HeightShare : 0);
        strip.SceneObject.SetActive(isShown && Inset > 0);
    }

    /// <summary>The canvas ends where the inset begins, so the strip hangs outside it.</summary>
    void Fit(int inset)
    {
        var canvas = (RectTransform)Transform;
        float height = inset * canvas.Width / Screen.WindowWidth;
        if (strip.Rect.Size == new Vector2(canvas.Width, height)) return;
        strip.Rect.At(isAtTop ? Anchors.Top : Anchors.Bottom, 0, isAtTop ? height / 2 : -height / 2, canvas.Width, height);
        card.LocalScale = new(MathF.Min(height / CardHeight, canvas.Width / CardWidth));
    }
}
