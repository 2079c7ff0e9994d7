/*
 * Builds three views: a full-screen interstitial, a web view replaced by a window that points to
 * the store, and a panel for use inside a scene. Each method creates a root, adds the view's
 * component to it, and fills the component's fields in the callback. The private helpers make the
 * parts that the views share, such as the video, the click area and the plain labels.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Video;
using Modules.CrossPromo;
using Modules.UiKit;

namespace Metagame.Advertising;

/// <summary>The templates of the cross-promotion views. Texts that come from the server are plain, so they can hold no markup.</summary>
public static class CrossPromoLayouts
{
    /// <summary>The template of the in-game panel, for a scene to instantiate below a canvas.</summary>
    public const string PanelTemplate = "InGamePromo/Panel";

    /// <summary>
    /// NameY and ShadowDrop are distances down from the top edge and are negated where they are
    /// used, while PlayY counts up from the bottom.
    /// </summary>
    const float TextWidth = 620, NameY = 170, ShadowDrop = 4, PlayY = 130, StoreX = -286, PanelRadius = 18, PanelPadding = 6;
    const float SpinnerSize = 72;

    public static SceneObject BuildInterstitial()
    {
        var screen = Canvas.Make("Interstitial Promotion", SpotView.SortingOrder).Transform;
        return screen.AddComponent<InterstitialViewController>(view =>
        {
            // The creatives in order of preference, as the view's sequence lists them: video, then
            // playable, then banner.
            view.displaySequence = [TypeOfCreative.Video, TypeOfCreative.PlayableAd, TypeOfCreative.Banner];
            view.background = Kit.Backdrop(screen, static paint => paint.Box(paint.Area.Widen(2), 0, Color.White));
            view.videoPlayer = AddVideo(screen);
            view.endCardImage = Kit.Group(screen, "End Card").AddComponent<RawImage>();
            // The fitter sits on the same object as the end card, so it shapes the image itself
            // and not the whole screen.
            view.aspectFitter = view.endCardImage.AddComponent<AspectRatioFitter>();
            // The click area fills the screen, so it is added before the play, store, close and
            // skip buttons, which have to stay usable above it.
            view.videoOverlayButton = AddClickArea(screen);
            // This text is fixed and not from a server, so it needs no plain label.
            view.warningText = Kit.Text(screen, "This promotion can't be shown.", TextStyles.Heading, TextWidth);
            view.appNameShadowText = AddText(screen, "", TextStyles.Label.At(FontSizes.DisplaySmall));
            // The shadow lies 4 units below the name, at -174 against -170. Both labels share
            // style and width, so they have to be changed together to stay aligned.
            view.appNameShadowText.Rect.At(Anchors.Top, 0, -NameY - ShadowDrop);
            view.appNameText = AddText(screen, "", TextStyles.Label.At(FontSizes.DisplaySmall));
            view.appNameText.Rect.At(Anchors.Top, 0, -NameY);
            view.playButton = Kit.MainButton(screen, "PLAY NOW");
            view.playButton.Rect.At(Anchors.Bottom, 0, PlayY);
            view.storeButton = AddStoreButton(screen);
            view.closeButton = Booth.CloseButton(screen);
            view.skipButton = Kit.RoundButton(screen, "skip", Tone.Night, TopBar.ButtonSize);
            view.skipButton.Rect.At(Anchors.TopRight, -TopBar.ButtonInset, TopBar.Y);
        }).SceneObject;
    }

    /// <summary>
    /// Shows no web page: the window holds an icon, a note and a button to the store. The component
    /// sits on the root, while its page field is the backdrop that contains all the visible parts.
    /// </summary>
    public static SceneObject BuildWebView()
    {
        const float Width = 600, Height = 560, IconSize = 130, IconY = -70, NoteWidth = 480, NoteHeight = 110;
        const float ButtonWidth = 420, ButtonHeight = 96, ButtonY = 56;
        var root = RectTransform.Make("Web View").Fill();
        var page = Kit.Backdrop(root, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Night, Palette.Ink));
        var window = Kit.Window(Kit.DesignFrame(page.Transform), "TRY IT!", Width, Height);
        Kit.Icon(window.Sheet, "die", IconSize).Rect.At(Anchors.Top, 0, IconY);
        Kit.Paragraph(window.Sheet, "The demo of this game doesn't run here, but the game itself is in the store.",
            NoteWidth, NoteHeight, FontSizes.Medium);
        return root.AddComponent<WebViewPanel>(panel =>
        {
            panel.page = page.SceneObject;
            // The window is made with a close button, which the panel takes over instead of adding
            // its own.
            panel.closeButton = window.CloseButton!;
            panel.openButton = Kit.MainButton(window.Sheet, "TO THE STORE", ButtonWidth, ButtonHeight);
            panel.openButton.Rect.At(Anchors.Bottom, 0, ButtonY);
        }).SceneObject;
    }

    /// <summary>Sizes, colours and text styles come from the placement's data.</summary>
    public static SceneObject BuildPanel()
    {
        // Unlike the other two views, the root is a bare rectangle without a canvas, so it has to
        // be placed below one.
        var window = RectTransform.Make("In-Game Promotion");
        return window.AddComponent<InGameVideoViewController>(panel =>
        {
            panel.window = window;
            // The background is a sibling of the content and not its parent, so either can be
            // switched or styled without the other.
            panel.background = AddPlate(Kit.Filling(window, "Background"));
            panel.content = Kit.Filling(window, "Content");
            panel.videoPlayer = AddVideo(panel.content);
            // At 240 degrees a second, the spinner takes 1.5 seconds for a turn.
            panel.preloader = Kit.Icon(panel.content, "loading", SpinnerSize).Spins(degreesPerSecond: 240).SceneObject;
            // Covers the content but comes before the header and the footer, so that the play
            // button in the footer isn't buried under it.
            panel.storeButton = AddClickArea(panel.content);
            panel.header = Kit.Group(panel.content, "Header").StretchAlong(Anchors.Top, 0);
            panel.headerBackground = AddPlate(panel.header);
            panel.titleText = AddFillingText(panel.header, "OUR OTHER GAMES");
            panel.footer = Kit.Group(panel.content, "Footer").StretchAlong(Anchors.Bottom, 0);
            panel.footerBackground = AddPlate(panel.footer);
            panel.appNameText = AddFillingText(panel.footer, "");
            panel.playButtonFrame = Kit.Group(panel.footer, "Play").Anchor(Anchors.Right, Anchors.Right, Anchors.Right);
            panel.buttonImage = AddPlate(panel.playButtonFrame);
            // The button shares its object with the plate, so the whole plate is the area to
            // press.
            panel.playButton = panel.playButtonFrame.AddComponent<Button>();
            panel.playButtonText = AddFillingText(panel.playButtonFrame, "PLAY");
        }).SceneObject;
    }

    /// <summary>
    /// Adds a player and a separate output image below one filling group. The output starts
    /// disabled, so no empty picture shows before there is a frame; whoever plays the video has to
    /// enable it.
    /// </summary>
    static AdVideoPlayer AddVideo(Transform parent) => Kit.Filling(parent, "Video").AddComponent<AdVideoPlayer>(video =>
    {
        video.player = video.AddComponent<VideoPlayer>();
        video.output = Kit.Group(video.Transform, "Output").AddComponent<RawImage>(output => output.Enabled = false);
        video.aspectFitter = video.output.AddComponent<AspectRatioFitter>();
    });

    static Button AddClickArea(Transform parent) => Kit.Filling(parent, "Click Area").AddHitArea().AddComponent<Button>();

    static Button AddStoreButton(Transform screen)
    {
        // The badge stands at the height of the play button, 286 units left of the centre.
        var badge = Kit.Group(screen, "Store").At(Anchors.Bottom, StoreX, PlayY).AddComponent<Image>();
        badge.AddComponent<PlatformButton>(button =>
        {
            button.androidSprite = EventSprites.Of("shop");
            // Both platforms get the same picture, so the platform switch changes nothing visible
            // here.
            button.iosSprite = button.androidSprite;
        });
        return badge.AddComponent<Button>();
    }

    static Image AddPlate(RectTransform rect) => rect.AddComponent<Image>(image => image.Radius = PanelRadius);

    static Label AddText(Transform parent, string text, TextStyle style)
    {
        var label = Kit.Text(parent, text, style, TextWidth);
        label.IsPlain = true;
        return label;
    }

    /// <summary>
    /// AddText first gives the label the common width of 620, and Fill then ties it to its parent,
    /// with a margin of 6 on two opposite sides and none on the others.
    /// </summary>
    static Label AddFillingText(Transform parent, string text)
    {
        var label = AddText(parent, text, TextStyles.Label);
        label.Rect.Fill(PanelPadding, 0, PanelPadding, 0);
        return label;
    }
}
