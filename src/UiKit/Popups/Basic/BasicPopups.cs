using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>What the kit's own popups look like.</summary>
sealed class BasicPopups : ContentModule
{
    const float TextWidth = 452;

    static readonly (Color, Color)[] paper = [(Palette.Gold, Palette.Coat), (Palette.Sky, Palette.Go), (Palette.Cream, Color.White)];

    public override void Register()
    {
        Register(UiPopupType.Message, MakeMessage);
        Register(UiPopupType.Pause, MakePause);
        Register(UiPopupType.NoInternet, MakeNoInternet);
        Register(UiPopupType.Unlock, MakeUnlock);
    }

    static void Register(string type, Func<UiPopup> make) => Assets.Register(UiItemTemplate.Popups + type, () => make().SceneObject);

    static UiPopupMessage MakeMessage() =>
        UiItemTemplate.Window<UiPopupMessage>(UiPopupType.Message, "Oops!", 540, 390, hasClose: false, static (popup, window) =>
        {
            popup.messageLabel = AddWords(window.Sheet, "", 130);
            popup.messageLabel.Rect.At(Anchors.Top, 0, -72);
            popup.continueButton = Kit.Button(window.Sheet, "OK", Tone.Go, 260, 84);
            popup.continueButton.Rect.At(Anchors.Bottom, 0, 44);
        });

    static UiPopupPause MakePause() =>
        UiItemTemplate.Window<UiPopupPause>(UiPopupType.Pause, "Pause", 500, 420, hasClose: false, static (popup, window) =>
        {
            popup.resumeButton = Kit.MainButton(window.Sheet, "Resume", 380, 116);
            popup.resumeButton.Rect.At(Anchors.Top, 0, -74);
            popup.backButton = Kit.Button(window.Sheet, "{home} Home", Tone.Water, 300, 82);
            popup.backButton.Rect.At(Anchors.Bottom, 0, 48);
        });

    static NoInternetPopupBase MakeNoInternet() =>
        UiItemTemplate.Window<NoInternetPopupBase>(UiPopupType.NoInternet, "No internet", 540, 520, hasClose: false, static (popup, window) =>
        {
            Kit.Icon(window.Sheet, "offline", 150).Rect.At(Anchors.Top, 0, -84);
            AddWords(window.Sheet, "Check your connection\nand try again.", 90).Rect.At(Anchors.Top, 0, -212);
            popup.retryButton = Kit.Button(window.Sheet, "{restart} Retry", Tone.Go, 280, 84);
            popup.retryButton.Rect.At(Anchors.Bottom, 0, 44);
        });

    /// <summary>No window: the reward itself stands before turning rays.</summary>
    static UiPopupUnlock MakeUnlock() => UiItemTemplate.Popup<UiPopupUnlock>(UiPopupType.Unlock, static popup =>
    {
        var dim = Kit.Dim(popup.Transform);
        var stage = Kit.Stage(popup.Transform);
        var sheet = Kit.Filling(stage, "Reward");
        UiItemTemplate.AddPop(popup, sheet, dim);
        Kit.Rays(sheet, 1000).Rect.At(Anchors.Center, 0, 60);
        Kit.Text(sheet, "New reward!", Lettering.Title with { Bow = .32f }, 640).Rect.At(Anchors.Top, 0, -230);

        popup.rewardRoot = Kit.Group(sheet, "Object").At(Anchors.Center, 0, 60);
        popup.rewardImage = Kit.Group(sheet, "Picture", 260, 260).At(Anchors.Center, 0, 60)
            .AddComponent<Image>(image => (image.KeepsShape, image.CatchesTouches) = (true, false));
        popup.rewardAmountText = Kit.Text(sheet, "", Lettering.Title.At(92).In(Color.White, Palette.Gold), 500);
        popup.rewardAmountText.Rect.At(Anchors.Center, 0, -160);
        popup.continueButton = Kit.MainButton(sheet, "Continue");
        popup.continueButton.Rect.At(Anchors.Bottom, 0, 240);
        popup.openScreenSoundSettings = new() { soundKey = "ResultScreenOpen" };
        popup.particles = [.. paper.Select(colors => AddConfetti(sheet, colors.Item1, colors.Item2))];
    });

    static Label AddWords(Transform parent, string text, float height)
    {
        var label = Kit.Text(parent, text, Lettering.Label.At(32), TextWidth, height);
        label.Wraps = true;
        return label;
    }

    static Particles AddConfetti(Transform parent, Color one, Color other)
    {
        var at = Kit.Group(parent, "Confetti", 0, 0).At(Anchors.Center, 0, 60);
        at.SceneObject.Layer = Layers.Interface;
        at.AddComponent<RelativeSortingOrder>(order => order.order = 1);
        return at.AddComponent<Particles>(scraps =>
        {
            (scraps.PlaysAtOnce, scraps.IsUnscaled, scraps.Picture) = (false, true, Texture.White);
            (scraps.Bursts, scraps.Duration, scraps.Source, scraps.SourceSize) = ([new(0, 26)], 1, ParticleSource.Ball, new(.4f, 0, 0));
            (scraps.Lifetime, scraps.Speed, scraps.Size) = ((1.6f, 2.8f), (3, 9), (.08f, .2f));
            (scraps.Pull, scraps.Drag, scraps.Turn, scraps.Spin) = (new(0, -5, 0), .6f, (0, 360), (-400, 400));
            (scraps.StartColor, scraps.OtherColor) = (one, other);
        });
    }
}
