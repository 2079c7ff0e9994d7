/*
 * Shows the game's animated widgets on one page, each set up by its own method with curves written
 * in code. The methods share nothing but the stage they place their widgets on and the hop curve,
 * so one can be changed without the others. Coins fly at once and the bouncers run endlessly,
 * while the star, the countdown and the curtain wait for their controls. Curve keys are pairs of
 * time and value.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using static Countdowner;

namespace Showcases;

/// <summary>The game's animated widgets: a counter with flying coins, bouncers, a countdown, and the curtain transition.</summary>
public sealed class AnimatedWidgetsShowcase : Showcase
{
    /// <summary>
    /// Rises from 0 to 1 at .4 and is back at 0 by .8, so that repeats join without a jump. The key
    /// uses it for height and the lamp for colour.
    /// </summary>
    static readonly Curve hop = new(new CurveKey(0, 0), new CurveKey(.4f, 1), new CurveKey(.8f, 0));

    public override void Build()
    {
        ShowcasePage.AddBackdrop(Canvas.Make("Sky", -1));
        var stage = Kit.DesignFrame(Canvas.Make("Widgets").Transform);
        AddCoins(stage);
        AddBouncers(stage);
        AddStar(stage);
        AddCountdown(stage);
        AddPlay(stage);
        AddCurtain(stage);
    }

    static void AddCoins(RectTransform stage)
    {
        var display = Kit.Counter(stage, "coin", "70", width: 200);
        display.Rect.At(Anchors.TopRight, -130, -70);
        // The flight is made first, because the counter below is handed it as its controller.
        var flight = Kit.Group(display.Icon.Transform, "Coins").AddComponent<SpriteFlightController>(coins =>
        {
            coins.originalSprite = Template.Make(static () => Kit.Icon(null!, "coin", 52).SceneObject);
            coins.SpawnSpeed = 3;
            coins.flightCurve = new(new CurveKey(0, 0, 0, 0), new CurveKey(.3f, .05f), new CurveKey(.9f, 1));
            coins.scaleCurve = new(new CurveKey(0, 0), new CurveKey(.15f, 1));
        });
        var counter = display.AddComponent<BucksCounterController>(made =>
        {
            made.text = display.Amount;
            made.flightController = flight;
            made.gainAnimationScale = 1.2f;
            made.gainAnimationDuration = .24f;
        });

        var chest = Kit.Button(stage, "{chest} +25", Tone.Gold, 260, 96);
        chest.Rect.At(Anchors.Top, -170, -300);
        int coins = 70;
        // Arguments are evaluated from left to right, so the first click passes 70 and then 95,
        // and the next 95 and 120.
        chest.Clicked += () => counter.SetAmount(chest.Transform, coins, coins += 25, null);
        // Clicks once by itself, so the coins are seen flying as soon as the page opens.
        chest.Click();
    }

    static void AddBouncers(RectTransform stage)
    {
        var key = Kit.Icon(stage, "key", 120);
        key.Rect.At(Anchors.Top, 100, -310);
        key.AddComponent<UIBouncer>(bounce =>
        {
            bounce.isInfinity = true;
            // Width and height change against each other: at the bottom the key is 1.15 wide and
            // .85 high, at .2 it is .92 by 1.08. The last keys equal the first, which keeps the
            // endless loop smooth.
            bounce.UIAnimationSet = new()
            {
                MoveYCurve = hop, MoveYAmplitude = 46,
                ScaleXCurve = new(new CurveKey(0, 1.15f), new CurveKey(.2f, .92f), new CurveKey(.8f, 1.15f)),
                ScaleYCurve = new(new CurveKey(0, .85f), new CurveKey(.2f, 1.08f), new CurveKey(.8f, .85f)),
            };
        });
        // A radius of 45 on a square of 90 makes a circle.
        var lamp = Kit.Group(stage, "Lamp", 90, 90).At(Anchors.Top, 250, -300).AddComponent<Image>(image => image.Radius = 45);
        lamp.AddComponent<UIAnimatedImageColor>(change =>
        {
            change.isInfinity = true;
            change.UIAnimationCurve = new() { Curve = hop };
            change.Color0 = Palette.Coat;
            change.Color1 = Palette.Gold;
        });
    }

    static void AddStar(RectTransform stage)
    {
        var star = Kit.Icon(stage, "star", 150);
        star.Rect.At(Anchors.Center, -170, 170);
        var scale = star.AddComponent<ShowHideScaleAnimationObject>(made =>
        {
            // Both lines last .3 and mirror each other, from 0 to 1 and from 1 to 0, so hiding
            // ends where showing begins.
            made.showAnimationCurve = Curve.Line(0, 0, .3f, 1);
            made.hideAnimationCurve = Curve.Line(0, 1, .3f, 0);
        });
        // Starts switched on, in step with the star, which is visible from the beginning.
        var toggle = Kit.Switch(stage, true);
        toggle.Rect.At(Anchors.Center, 60, 170);
        toggle.Changed += isOn =>
        {
            if (isOn) scale.Show();
            else scale.Hide();
        };
    }

    static void AddCountdown(RectTransform stage)
    {
        var item = Kit.Group(stage, "Countdown");
        // The four texts share one parent and one place, since the countdown is to show them one
        // at a time.
        SceneObject Slide(string text) => Kit.Text(item, text, TextStyles.Title.At(210), 600).SceneObject;
        var three = Slide("3");
        var two = Slide("2");
        var one = Slide("1");
        var go = Slide("GO!");
        var countdown = item.AddComponent<Countdowner>(made =>
        {
            made.SlideNum3 = three;
            made.SlideNum2 = two;
            made.SlideNum1 = one;
            made.SlideTextGo = go;
            made.TransformedRoot = item;
            made.TransformedAlphaGroup = item.AddComponent<CanvasGroup>();
            // The curves end at .6, a little under the .65 between slides, so a slide has faded
            // out before the next begins.
            made.ScaleXCurve = made.ScaleYCurve = new(new CurveKey(0, 2), new CurveKey(.18f, 1), new CurveKey(.6f, .95f));
            made.AlphaCurve = new(new CurveKey(0, 0), new CurveKey(.12f, 1), new CurveKey(.45f, 1), new CurveKey(.6f, 0));
        });
        item.SceneObject.SetActive(false);
        var start = Kit.Button(stage, "3, 2, 1", Tone.Water, 240, 84);
        start.Rect.At(Anchors.Center, -170, -60);
        start.Clicked += () =>
        {
            var slides = new Sequence();
            // Steps through the enum by its numbers, from Num3 to TextGo, and so depends on the
            // slides being declared in the order they are shown.
            for (var slide = Countdowner.Slide.Num3; slide <= Countdowner.Slide.TextGo; slide++)
            {
                // The calls run long after the loop has ended; without a copy each of them would
                // see the value past TextGo.
                var next = slide;
                slides.Call(() => Create(countdown, next)).Wait(.65f);
            }
        };
    }

    /// <summary>A button that pulses while idle, and is squashed while pressed.</summary>
    static void AddPlay(RectTransform stage)
    {
        var root = Kit.Group(stage, "Play", 420, 130).At(Anchors.Bottom, 0, 210);
        var top = Kit.Filling(root, "Face");
        // The face is drawn on root but its Top is the inner panel, which also holds the text.
        root.AddComponent<BlockFace>(face =>
        {
            face.Tone = Tone.Go;
            face.Top = top;
            face.Lip = 12;
        });
        Kit.Text(top, "PLAY", TextStyles.Button.At(66), 360);
        root.AddComponent<CustomButton>();
        root.AddComponent<ButtonPressingBouncer>(bounce =>
        {
            Curve ScaleTo(float from, float to) => Curve.Line(0, from, 1, to);
            // Pressing squashes the button to 1.06 by .82, and the release stretches it the other
            // way, to .97 by 1.1.
            bounce.OnPressAnimationSet = new() { ScaleXCurve = ScaleTo(1, 1.06f), ScaleYCurve = ScaleTo(1, .82f) };
            bounce.OnReleaseAnimationSet = new() { ScaleXCurve = ScaleTo(1, .97f), ScaleYCurve = ScaleTo(1, 1.1f) };
            // One breath lasts 1.4 and ends at the size it began with, so the loop shows no seam.
            // Width and height share it and grow evenly.
            var breath = new Curve(new CurveKey(0, 1), new CurveKey(.7f, 1.05f), new CurveKey(1.4f, 1)) { After = CurveWrap.Loop };
            bounce.IdleAnimationSet = new() { ScaleXCurve = breath, ScaleYCurve = breath };
        });
    }

    static void AddCurtain(RectTransform stage)
    {
        const int planks = 8;
        var canvas = Canvas.Make("Curtain", 50);
        var root = Kit.Filling(canvas.Transform, "Planks");
        for (int i = 0; i < planks; i++)
        {
            var plank = Kit.Panel(root, static paint => Surfaces.Wood(paint, paint.Area, 18, joints: true), name: $"Plank{i + 1}");
            // Each plank takes an eighth of the height, counted from the top: the first spans 7/8
            // to 1. The extra 12 makes neighbours overlap, so no gap shows between them.
            plank.Rect.Anchor(new(0, 1 - (i + 1f) / planks), new(1, 1 - (float)i / planks)).SizeDelta = new(0, 12);
        }
        var skeleton = root.AddComponent<Skeleton>(made => made.Clips = Assets.Load<ClipSet>("Showcases/Curtain"));
        var view = canvas.SceneObject.AddComponent<TransitionView>(made =>
        {
            made.cartoonSkeleton = skeleton;
            made.root = root.SceneObject;
            made.animationFadeOutID = "Close";
            made.animationFadeInID = "Open";
        });
        // The planks stay hidden until the button starts the transition; the view was given this
        // object as its root.
        root.SceneObject.SetActive(false);
        var start = Kit.Button(stage, "Curtain", Tone.Wood, 240, 84);
        start.Rect.At(Anchors.Center, 170, -60);
        // Fading out is passed as the callback of fading in, so the second half follows the first
        // without a timer.
        start.Clicked += () => view.FadeIn(() => view.FadeOut(null));
    }
}
