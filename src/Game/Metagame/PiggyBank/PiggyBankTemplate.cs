using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Foundation;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the piggy bank's message box.</summary>
static class PiggyBankTemplate
{
    const float RaysSize = 1100, RaysY = 70, TitleWidth = 660, TitleY = -190;
    const float PigHeight = 385, PigTurn = 12, PigY = -130, BrokenPigX = 46, CenterY = 60;
    const float ButtonWidth = 460, ButtonHeight = 124, ButtonY = 190, RainY = 60, SideConfettiY = -100;
    const int ConfettiOrder = 40;

    /// <summary>Seconds until the pig comes apart in its breaking clip.</summary>
    const float BreakTime = .88f;

    public static SceneObject Make() => BoxTemplate.Make<UIMessageBoxPiggyBankScreen>(static (box, stage) =>
    {
        // Like the lobby's canvas, so that the two top bars coincide in a window of any shape.
        box.GetComponent<Canvas>()!.FillsWindow = true;
        Kit.Rays(stage, RaysSize).Rect.At(Anchors.Center, 0, RaysY);
        Kit.Text(stage, "PIGGY BANK", TextStyles.ArchedTitle, TitleWidth).Rect.At(Anchors.Top, 0, TitleY);

        var broken = Kit.Group(stage, "Broken Pig").At(Anchors.Center, BrokenPigX, PigY);
        var whole = Kit.Group(stage, "Pig").At(Anchors.Center, 0, PigY);
        box.piggyIdle = BoxTemplate.AddActor(whole, "PigBank", PigHeight, PigTurn).SceneObject;
        box.piggyBroken = BoxTemplate.AddActor(broken, "PigBank", PigHeight, PigTurn, "PigBankBroken").SceneObject;
        box.piggyPanelCenter = Kit.Group(stage, "Center").At(Anchors.Center, 0, CenterY);

        box.piggyBankCoinProgress = AddProgress(stage);
        box.bucksCounter = MakeCounter(box.Transform);
        box.getButton = Widgets.VideoButton<RewardedVideoAdvertisingButton>(stage, "BREAK IT!", Tone.Go, ButtonWidth, ButtonHeight);
        ((RectTransform)box.getButton.Transform).At(Anchors.Bottom, 0, ButtonY);
        box.closeButton = TopBar.AddCloseButton(box.Transform);
        box.closeButton.AddComponent<EscapeButton>();

        box.centerConfetti = Kit.Confetti(Kit.Group(stage, "Burst").At(Anchors.Center, 0, CenterY), ConfettiOrder,
            prepare: static burst => burst.StartDelay = BreakTime);
        box.sideConfetti = [AddSide(stage, "Left", Anchors.Left), AddSide(stage, "Right", Anchors.Right)];
        box.chillConfetti = Kit.Confetti(Kit.Group(stage, "Rain").At(Anchors.Top, 0, RainY), ConfettiOrder, count: 240, static rain =>
        {
            rain.Bursts = [];
            rain.Rate = 7;
            rain.Duration = 2.5f;
            rain.Shape = EmitterShape.Box;
            rain.ShapeSize = new(700, 0, 0);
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

    static PiggyBankCoinProgress AddProgress(RectTransform stage)
    {
        const float Width = 560, Height = 190, Y = -270, BarWidth = 470, BarY = -4, HintY = -58;
        const float CountWidth = 300, CountX = 22, CountY = 54, CoinSize = 54, CoinX = -88;
        var panel = Kit.Panel(stage, Surfaces.Sheet, Width, Height, "Panel").Rect.At(Anchors.Center, 0, Y);
        var bar = Kit.Progress(panel, 0, Tone.Gold, BarWidth, planks: 10);
        bar.Rect.At(Anchors.Center, 0, BarY);
        var count = Kit.Text(panel, "", TextStyles.Count.At(FontSizes.XXLarge), CountWidth);
        count.Rect.At(Anchors.Center, CountX, CountY);
        Kit.Icon(panel, "coin", CoinSize).Rect.At(Anchors.Center, CoinX, CountY);
        Kit.Text(panel, "It fills up while you are away.", TextStyles.Label, BarWidth)
            .Rect.At(Anchors.Center, 0, HintY);
        return panel.AddComponent<PiggyBankCoinProgress>(progress =>
        {
            progress.fillImage = bar;
            progress.coinsText = count;
        });
    }

    static BucksCounterController MakeCounter(Transform screen)
    {
        const float CoinSize = 58;
        // It lies exactly over the lobby's counter.
        var purse = LobbyInterface.AddPurse(screen);
        var coin = Template.Make(static () => Kit.Icon(null!, "coin", CoinSize).SceneObject);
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

    static Particles AddSide(RectTransform stage, string name, Vector2 edge) =>
        Kit.Confetti(Kit.Group(stage, name).At(edge, 0, SideConfettiY), ConfettiOrder, count: 60);

    static Particles AddShine(RectTransform stage)
    {
        const float Y = 40;
        var at = Kit.Group(stage, "Shine").At(Anchors.Center, 0, Y);
        at.SceneObject.Layer = Layers.Interface;
        return at.AddComponent<Particles>(static shine =>
        {
            shine.PlaysOnEnable = false;
            shine.IsUnscaled = true;
            shine.IsAdditive = true;
            shine.SortingOrder = ConfettiOrder - 1;
            shine.Rate = 9;
            shine.IsLooping = true;
            shine.Shape = EmitterShape.Sphere;
            shine.ShapeSize = new(190, 0, 0);
            shine.Lifetime = (.5f, 1.1f);
            shine.Speed = .1f;
            shine.Size = (.24f, .56f);
            shine.ColorOverLifetime = Gradient.FadeInOut;
            shine.Texture = RewardEffects.SparkTexture;
            shine.StartColor = Art.Palette.Gold;
        });
    }
}
