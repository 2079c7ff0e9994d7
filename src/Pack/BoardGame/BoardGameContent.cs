using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of the board game's screen: currencies and laps at the top, the roll button at the bottom, the board in between.
/// </summary>
sealed class BoardGameContent : ContentModule
{
    const float TitleY = -28;

    public override void Register() => UiItemTemplate.RegisterScreen<UiMonopolyScreen>(UiScreenType.Monopoly, Build);

    static void Build(UiMonopolyScreen screen)
    {
        const float GradientHeight = 260;
        LayoutParts.EdgeGradient(screen.Transform, Anchors.Top, GradientHeight);
        var area = AddBoardArea(screen.Transform);
        BoardTemplate.AddTo(screen, area);
        screen.uiCurrencyHud = new CurrencyBarLayout(screen.Transform, CurrencyBarLayout.AllIcons).AddHud(CurrencyKeys.All);
        screen.closeButton = Booth.CloseButton(screen.Transform);
        AddTitle(area);
        screen.eventTimer = AddTimer(area);
        LapBarTemplate.AddTo(screen, area);
        RollControlsTemplate.AddTo(screen);
        screen.autoRolldelays = .5f;
        screen.lastRewardApplyDelay = .6f;
        screen.lapFinishSound = new() { soundKey = "BarFull" };
        screen.diceThrowSound = new() { soundKey = "DieThrow" };
        screen.openScreenSound = new() { soundKey = "ShineUp" };
    }

    /// <summary>An area of a fixed size between the top bar and the controls. It is scaled down on a screen that is too low.</summary>
    static RectTransform AddBoardArea(Transform screen)
    {
        const float Height = 1000, Top = 100, Bottom = 164;
        var available = Kit.Group(screen, "Board Room").Fill(0, Top, 0, Bottom);
        var board = Kit.Group(available, "Board", Canvas.Width, Height);
        available.AddComponent<ScaleToFit>(fit => fit.Content = board);
        return board;
    }

    static void AddTitle(RectTransform area)
    {
        const float Width = 430, Margin = 26;
        var title = Kit.Text(area, "MILL ISLAND", TextStyles.Title.At(FontSizes.DisplaySmall), Width);
        title.Align = Align.Left;
        title.Rect.At(Anchors.TopLeft, Margin + Width / 2, TitleY);
    }

    static MonopolyEventTimer AddTimer(RectTransform area)
    {
        const float Width = 196, X = -120;
        var clock = new TimerLayout(area, Width);
        return clock.Root.At(Anchors.TopRight, X, TitleY).AddComponent<MonopolyEventTimer>(timer => timer.eventTimeLeftText = clock.Time);
    }
}
