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
        screen.moneyWidget = layout.Purse;
        screen.reloadTimer = layout.Timer;
        screen.timeForNextRefreshText = layout.TimeLeft;
        screen.closeButton = layout.Close;
        screen.freeSpinButton = layout.FreeSpin;
        screen.rewardedVideoButton = layout.VideoSpin;
        screen.elements = layout.Segments.ConvertAll(AddElement);
        screen.spinSound = new() { soundKey = "WheelSpin" };
        screen.screenEnterSound = new() { soundKey = "ShineUp" };
        screen.rewardGetSound = new() { soundKey = "BarFull" };
        screen.flyingCollectSound = new() { soundKey = "Trail" };
        RouletteSpritesController.AddTo(screen, layout.Segments.Select(static segment => segment.Icon));
    }

    static RouletteElement AddElement(RouletteLayout.Segment segment) => segment.Root.AddComponent<RouletteElement>(element =>
    {
        element.backImage = segment.Back;
        element.activeIcon = segment.Icon;
        element.claimedIcon = segment.ClaimedIcon;
        element.textInfo = segment.Amount;
        element.availableRoot = segment.Available;
        element.claimedRoot = segment.Claimed;
        element.idleRewardEffect = segment.WinEffect;
    });
}
