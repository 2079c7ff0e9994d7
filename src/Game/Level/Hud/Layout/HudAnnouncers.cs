/*
 * Creates the messages that appear over a running level: three banners, two cheers with a shared
 * particle burst, and the countdown. Add is called from GameplayHud.Build and stores what it makes
 * in the GameplayRoomUI, which also receives the cheers' curves and the sprites for two of the
 * banners. AddBanner hands back just the banner's picture, so Add reaches the banner itself
 * through the picture's parent. The graphics of banners and cheers are kept out of hit testing,
 * since the player can go on tapping beneath them.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Builder of the HUD's announcers. The clips of "Animation/Hud" animate the banners of new blocks and special levels.</summary>
static class HudAnnouncers
{
    // From the top of the canvas: below the level's board.
    const float BannerY = -360, CheerY = -272;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        const float captionWidth = 300;
        var newItem = AddBanner(canvas, "NewItem", "NEW!", Tone.Gold);
        ui.newItemAnnouncer = newItem;
        // The picture's parent is the banner, because AddBanner makes the picture its direct
        // child. Putting another object between them would move this caption.
        ui.itemName = Kit.Text(newItem.Transform.Parent!, "", TextStyles.Heading.At(FontSizes.XLarge), captionWidth);
        ui.newItemAnnouncerSprites = [Icon("block-balloon"), Icon("block-portal"), Icon("block-weight")];
        ui.bonusLevelAnnouncer = AddBanner(canvas, "Bonus", "BONUS!", Tone.Night);
        ui.bonusLevelAnnouncerSprites = [Icon("coin-heap"), Icon("goblin"), Icon("shovel")];
        // This banner has one fixed picture, set here, so no reference to it is stored in the ui.
        // The other two get arrays of sprites instead.
        AddBanner(canvas, "Boss", "BOSS!", Tone.Danger).Sprite = Icon("goblin");
        AddCheers(ui, canvas);
        ui.Countdowner = AddCountdown(canvas);
    }

    static void AddCheers(GameplayRoomUI ui, RectTransform canvas)
    {
        var cheers = Kit.Group(canvas, "Cheers", Cheer.Width, Cheer.Height).At(Anchors.Top, 0, CheerY);
        // Reads the position that At has just set, so the group must be placed before this line.
        ui.cheerPlacement = cheers.AddComponent<CheerPlacement>(placement => placement.defaultPosition = cheers.AnchoredPosition);
        // The order fixes the places in levelCompleteAnnouncers: "Great" is added before
        // "Perfect".
        foreach (bool isPerfect in (ReadOnlySpan<bool>)[false, true])
        {
            var cheer = Kit.Group(cheers, isPerfect ? "Perfect" : "Great", Cheer.Width, Cheer.Height).AddComponent<Cheer>();
            cheer.IsPerfect = isPerfect;
            cheer.IsHitTestable = false;
            cheer.SceneObject.SetActive(false);
            ui.levelCompleteAnnouncers.Add(cheer);
        }
        // The cheer overshoots and settles, the height a little later and further than the width:
        // 1.24 at .2 against 1.18 at .16. Both rest at 1 by .46, long before the fade curve leaves
        // 0 at 1.2.
        ui.animationCurveScaleInX = new(new(0, 0), new(.16f, 1.18f), new(.28f, .95f), new(.4f, 1));
        ui.animationCurveScaleInY = new(new(0, 0), new(.2f, 1.24f), new(.33f, .94f), new(.46f, 1));
        ui.animationCurveFade = new(new(0, 0), new(1.2f, 0), new(1.6f, 1));
        // The burst is a child of the cheers' group and so moves with it. Particles can live for
        // 1.2, longer than the duration of 1, so the last ones may still be falling when the run
        // ends.
        ui.particlesForAnnouncer = new SceneObject("Burst", cheers) { Layer = Layers.Interface }.AddComponent<Particles>(burst =>
        {
            burst.PlaysOnEnable = false;
            burst.Duration = 1;
            burst.Bursts = [new(0, 46)];
            burst.MaxParticles = 50;
            burst.IsUnscaled = true;
            burst.Lifetime = new(.6f, 1.2f);
            burst.Speed = new(3, 9);
            burst.Size = new(.1f, .26f);
            burst.Drag = .8f;
            burst.StartRotation = new(0, 360);
            burst.Spin = new(-200, 200);
            burst.Gravity = new(0, -6, 0);
            burst.StartColor = Palette.Gold;
            burst.OtherColor = Color.White;
            burst.SortingOrder = GameplayHud.Order;
        });
    }

    static Sprite Icon(string name) => Assets.Load<Sprite>($"icons/{name}")!;

    /// <summary>Adds a banner with a title, and returns its icon.</summary>
    static Image AddBanner(RectTransform canvas, string name, string title, Tone tone)
    {
        const float width = 400, height = 300, boardWidth = 380, boardHeight = 270;
        const float iconWidth = 300, iconHeight = 172, iconY = -10, signWidth = 300, signHeight = 84, signY = -18;
        var banner = Kit.Group(canvas, name, width, height).At(Anchors.Top, 0, BannerY);
        Kit.Panel(banner, Surfaces.Window, boardWidth, boardHeight).IsHitTestable = false;
        var icon = Kit.Picture(banner, "Picture", iconWidth, iconHeight);
        icon.Rect.At(Anchors.Center, 0, iconY);
        var sign = Kit.Sign(banner, title, signWidth, signHeight, tone).SignRoot().At(Anchors.Top, 0, signY);
        // A sign consists of several graphics, and one left hit-testable would take touches meant
        // for the controls beneath.
        foreach (var graphic in sign.GetComponentsInChildren<Graphic>()) graphic.IsHitTestable = false;
        return icon;
    }

    static Countdowner AddCountdown(RectTransform canvas)
    {
        const float x = 296, y = -330, width = 400, height = 300, textWidth = 600;
        const float watchHeight = 84, watchY = 112;
        // Beside the shaft, also in a wide window: the player still digs and taps while it counts.
        var countdown = Kit.Group(Kit.Group(canvas, "Side").At(Anchors.Top, x, y), "Countdown").At(Anchors.Center, 0, 0);
        // The watch and the slides are children of this root, which Countdowner gets as both its
        // scaled and its faded object, so they change together.
        var root = Kit.Group(countdown, "Number", width, height);
        var group = root.AddComponent<CanvasGroup>(group => group.BlocksTouches = false);
        Kit.Icon(root, "stopwatch", watchHeight).Rect.At(Anchors.Center, 0, watchY);
        // The slides are stacked at the same place, so they are readable just one at a time.
        SceneObject Slide(string text) => Kit.Text(root, text, TextStyles.Title.At(FontSizes.Giant), textWidth).SceneObject;
        countdown.SceneObject.SetActive(false);
        return countdown.AddComponent<Countdowner>(count =>
        {
            count.SlideNum3 = Slide("3");
            count.SlideNum2 = Slide("2");
            count.SlideNum1 = Slide("1");
            count.SlideTextGo = Slide("GO!");
            count.TransformedRoot = root;
            count.TransformedAlphaGroup = group;
            // A slide grows from .3 past its full size to 1.2, rests at 1 and shrinks to .9 while
            // the alpha falls from 1 at .7 to 0 at .95. Scale and alpha end at the same time; keep
            // these ends together.
            count.ScaleXCurve = new(new(0, .3f), new(.16f, 1.2f), new(.3f, 1), new(.95f, .9f));
            count.ScaleYCurve = count.ScaleXCurve;
            count.AlphaCurve = new(new(0, 0), new(.1f, 1), new(.7f, 1), new(.95f, 0));
        });
    }
}
