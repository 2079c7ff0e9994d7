using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the wheel's screen.</summary>
sealed class RouletteContent : ContentModule
{
    public override void Register() => UiItemTemplate.RegisterScreen<RouletteScreen>(UiScreenType.Roulette, BuildScreen);

    static void BuildScreen(RouletteScreen screen)
    {
        var layout = new RouletteLayout(screen.Transform);
        screen.rotateTransform = layout.Wheel;
        screen.spinEffect = layout.SpinEffect;
        screen.rouletteData = Assets.Settings<RouletteData>()!;
        screen.moneyWidget = Booth.Money<CustomMoneyWidget>(screen.Transform);
        screen.reloadTimer = layout.Timer;
        screen.timeForNextRefreshText = layout.TimeLeft;
        screen.closeButton = layout.Close;
        screen.freeSpinButton = layout.FreeSpin;
        screen.rewardedVideoButton = layout.VideoSpin;
        screen.elements = layout.Segments.ConvertAll(static segment => segment.AddElement<RouletteElement>());
        screen.spinSound = new() { soundKey = "WheelSpin" };
        screen.screenEnterSound = new() { soundKey = "ShineUp" };
        screen.rewardGetSound = new() { soundKey = "BarFull" };
        screen.flyingCollectSound = new() { soundKey = "Trail" };
        RouletteSpritesController.AddTo(screen, layout.Segments.Select(static segment => segment.Icon));
    }
}
