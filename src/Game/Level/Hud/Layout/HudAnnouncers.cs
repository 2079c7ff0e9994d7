using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Banners that come for a moment. The clips of "Animation/Hud" move those of new blocks and special levels.</summary>
static class HudAnnouncers
{
    /// <summary>Below the level's board, above the hero.</summary>
    const float Height = -330;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        (ui.newItemAnnouncer, var item) = AddBanner(canvas, "NewItem", "NEW!", Tone.Gold);
        ui.itemName = Kit.Text(item, "", TextStyles.Heading.At(40), 300);
        ui.newItemAnnouncerSprites = [Icon("block-balloon"), Icon("block-portal"), Icon("block-weight")];
        (ui.bonusLevelAnnouncer, _) = AddBanner(canvas, "Bonus", "BONUS!", Tone.Night);
        ui.bonusLevelAnnouncerSprites = [Icon("coin"), Icon("goblin"), Icon("shovel")];
        AddBanner(canvas, "Boss", "BOSS!", Tone.Danger).Picture.Sprite = Icon("goblin");

        foreach (bool isPerfect in (ReadOnlySpan<bool>)[false, true])
        {
            var cheer = Kit.Group(canvas, isPerfect ? "Perfect" : "Great", 620, 300).At(Anchors.Top, 0, Height).AddComponent<Cheer>(made =>
                (made.IsPerfect, made.IsHitTestable) = (isPerfect, false));
            cheer.SceneObject.SetActive(false);
            ui.levelCompleteAnnouncers.Add(cheer);
        }
        ui.animationCurveScaleInX = new(new(0, 0), new(.16f, 1.18f), new(.28f, .95f), new(.4f, 1));
        ui.animationCurveScaleInY = new(new(0, 0), new(.2f, 1.24f), new(.33f, .94f), new(.46f, 1));
        ui.animationCurveFade = new(new(0, 0), new(1.2f, 0), new(1.6f, 1));
        var middle = Kit.Group(canvas, "Cheers").At(Anchors.Top, 0, Height);
        ui.particlesForAnnouncer = new SceneObject("Burst", middle) { Layer = Layers.Interface }.AddComponent<Particles>(burst =>
        {
            burst.PlaysAtOnce = false;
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
            burst.SortingOrder = 10;
        });
        ui.Countdowner = AddCountdown(canvas);
    }

    static Sprite Icon(string name) => Assets.Load<Sprite>($"icons/{name}")!;

    static (Image Picture, RectTransform Whole) AddBanner(RectTransform canvas, string name, string title, Tone tone)
    {
        var whole = Kit.Group(canvas, name, 400, 300).At(Anchors.Top, 0, Height - 30);
        var board = Kit.Ground(whole, Surfaces.Window, 380, 270);
        board.IsHitTestable = false;
        var picture = Kit.Group(whole, "Picture", 300, 172).At(Anchors.Center, 0, -10).AddComponent<Image>(image =>
        {
            image.PreservesAspect = true;
            image.IsHitTestable = false;
        });
        var sign = Kit.Sign(whole, title, 300, 84, tone).Transform.Parent!.Parent!;
        ((RectTransform)sign).At(Anchors.Top, 0, -18);
        foreach (var graphic in sign.GetComponentsInChildren<Graphic>()) graphic.IsHitTestable = false;
        return (picture, whole);
    }

    static Countdowner AddCountdown(RectTransform canvas)
    {
        // Beside the shaft: the player still digs and taps while it counts.
        var place = Kit.Group(Kit.Group(canvas, "Side").At(Anchors.TopRight, -66, -330), "Countdown").At(Anchors.Center, 0, 0);
        var root = Kit.Group(place, "Number", 400, 300);
        var group = root.AddComponent<CanvasGroup>(made => made.BlocksTouches = false);
        SceneObject Slide(string text) => Kit.Text(root, text, TextStyles.Title.At(150), 600).SceneObject;
        place.SceneObject.SetActive(false);
        return place.AddComponent<Countdowner>(count =>
        {
            count.SlideNum3 = Slide("3");
            count.SlideNum2 = Slide("2");
            count.SlideNum1 = Slide("1");
            count.SlideTextGo = Slide("GO!");
            count.TransformedRoot = root;
            count.TransformedAlphaGroup = group;
            count.ScaleXCurve = count.ScaleYCurve = new(new(0, .3f), new(.16f, 1.2f), new(.3f, 1), new(.95f, .9f));
            count.AlphaCurve = new(new(0, 0), new(.1f, 1), new(.7f, 1), new(.95f, 0));
        });
    }
}
