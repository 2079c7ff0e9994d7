using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Foundation;
using Modules.UiKit;

namespace Metagame;

/// <summary>What the piggy bank looks like from near.</summary>
static class PiggyBankTemplate
{
    const float PigHeight = 385;

    public static SceneObject Make() => BoxTemplate.Make<UIMessageBoxPiggyBankScreen>(static (box, stage) =>
    {
        Kit.Rays(stage, 1100).Rect.At(Anchors.Center, 0, 70);
        Kit.Text(stage, "PIGGY BANK", TextStyles.Title with { Bow = .32f }, 660).Rect.At(Anchors.Top, 0, -190);

        var broken = Kit.Group(stage, "Broken Pig").At(Anchors.Center, 46, -130);
        box.piggyIdle = BoxTemplate.AddActor(Place(stage, "Pig"), "PigBank", PigHeight, 12).SceneObject;
        box.piggyBroken = BoxTemplate.AddActor(broken, "PigBank", PigHeight, 12, "PigBankBroken").SceneObject;
        box.piggyPanelCenter = Kit.Group(stage, "Center").At(Anchors.Center, 0, 60);

        var panel = Kit.Ground(stage, Surfaces.Sheet, 560, 150, "Panel").Rect.At(Anchors.Center, 0, -290);
        var bar = Kit.Progress(panel, 0, Tone.Gold, 470, planks: 10);
        bar.Rect.At(Anchors.Center, 0, -28);
        var count = Kit.Text(panel, "", TextStyles.Count.At(44), 300);
        count.Rect.At(Anchors.Center, 22, 32);
        Kit.Icon(panel, "coin", 54).Rect.At(Anchors.Center, -88, 32);
        box.piggyBankCoinProgress = panel.AddComponent<PiggyBankCoinProgress>(made => (made.fillImage, made.coinsText) = (bar, count));

        box.bucksCounter = MakeCounter(stage);
        box.getButton = Widgets.VideoButton<RewardedVideoAdvertisingButton>(stage, "BREAK IT!", Tone.Go, 460, 124);
        ((RectTransform)box.getButton.Transform).At(Anchors.Bottom, 0, 190);
        box.closeButton = Kit.RoundButton(stage, "close", Tone.Danger, 72);
        box.closeButton.AddComponent<EscapeButton>();
        box.closeButton.Rect.At(Anchors.TopRight, -56, -54);

        box.centerConfetti = Kit.Confetti(Kit.Group(stage, "Burst").At(Anchors.Center, 0, 60), 40);
        box.sideConfetti = [AddSide(stage, -1), AddSide(stage, 1)];
        box.chillConfetti = Kit.Confetti(Kit.Group(stage, "Rain").At(Anchors.Top, 0, 60), 40, 240, static rain =>
        {
            rain.Bursts = [];
            rain.Rate = 7;
            rain.Duration = 2.5f;
            rain.Source = ParticleSource.Box;
            rain.SourceSize = new(700, 0, 0);
            rain.Speed = .4f;
            rain.Gravity = new(0, -2.2f, 0);
            rain.Lifetime = (3, 5);
        });
        box.shiningConfetti = AddShine(stage);
        box.brokenFxPlayTime = 1.1f;
        box.flyingCoinsPlayTime = 1.3f;
        box.leftRightSideConfettiFxPlayTime = .9f;
        box.closingScreenTime = .5f;
    });

    static RectTransform Place(RectTransform stage, string name) => Kit.Group(stage, name).At(Anchors.Center, 0, -130);

    static BucksCounterController MakeCounter(RectTransform stage)
    {
        // It covers the lobby's own.
        var purse = Kit.Counter(stage, "coin", "0", width: 176);
        purse.Rect.At(Anchors.TopLeft, 106, -54);
        var coin = Template.Make(static () => Kit.Icon(null!, "coin", 58).SceneObject);
        var flight = Kit.Group(purse.Icon.Transform, "Coins").AddComponent<SpriteFlightController>(coins =>
        {
            coins.originalSprite = coin;
            coins.SpawnSpeed = 3.2f;
            coins.flightCurve = new(new CurveKey(0, 0, 0, 0), new CurveKey(.35f, .05f), new CurveKey(.95f, 1));
            coins.scaleCurve = new(new CurveKey(0, 0), new CurveKey(.2f, 1.1f), new CurveKey(.95f, .9f));
        });
        return purse.AddComponent<BucksCounterController>(counter =>
        {
            counter.text = purse.Amount;
            counter.flightController = flight;
            counter.gainAnimationScale = 1.2f;
            counter.gainAnimationDuration = .24f;
        });
    }

    static Particles AddSide(RectTransform stage, int side) =>
        Kit.Confetti(Kit.Group(stage, side < 0 ? "Left" : "Right").At(side < 0 ? Anchors.Left : Anchors.Right, 0, -100), 40, 60);

    static Particles AddShine(RectTransform stage)
    {
        var at = Kit.Group(stage, "Shine").At(Anchors.Center, 0, 40);
        at.SceneObject.Layer = Layers.Interface;
        return at.AddComponent<Particles>(static shine =>
        {
            shine.PlaysAtOnce = false;
            shine.IsUnscaled = true;
            shine.IsAdditive = true;
            shine.SortingOrder = 39;
            shine.Rate = 9;
            shine.IsLooping = true;
            shine.Source = ParticleSource.Ball;
            shine.SourceSize = new(190, 0, 0);
            shine.Lifetime = (.5f, 1.1f);
            shine.Speed = .1f;
            shine.Size = (.12f, .34f);
            shine.Fade = Gradient.FadeInOut;
            shine.Texture = Dots.Disc;
            shine.StartColor = Art.Palette.Gold;
        });
    }
}
