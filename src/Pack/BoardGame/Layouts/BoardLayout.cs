using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The board game's screen: currencies and laps at the top, the roll button at the bottom, the board in between.</summary>
public sealed class BoardLayout
{
    const float GradientHeight = 260, RingY = -118, ControlsY = 92;
    const float HeroSize = 110, DieX = 10, DieY = -84, NumberY = DieY + 160;
    const float TitleY = -28, TimerWidth = 196, TimerX = -120, LapsY = -140;

    /// <summary>In front of the die, which the hero passes on the bottom row.</summary>
    const float HeroDepth = -6 * HeroSize;

    /// <param name="screen">The screen's canvas.</param>
    /// <param name="lapShares">The positions of the lap rewards on the bar, from 0 to 1.</param>
    public BoardLayout(Transform screen, params float[] lapShares)
    {
        LayoutParts.EdgeGradient(screen, Anchors.Top, GradientHeight);
        var board = AddBoardArea(screen);
        var ring = Kit.Group(board, "Ring").At(Anchors.Center, 0, RingY);
        BoardScenery.Make(screen, ring);
        var overlay = Kit.Group(board, "News").At(Anchors.Center, 0, RingY).WithOwnCanvas(SortingOrders.Header);
        Cells = [.. Enumerable.Range(0, BoardRing.Count).Select(index => new BoardCellLayout(ring, overlay, index))];
        LapBurst = Sparkles.Burst(Cells[0].Root, count: 40, speed: 7).AboveControls();

        HeroRoot = Kit.Group(ring, "Hero").At(Anchors.Center, BoardRing.PositionOf(0).X, BoardRing.PositionOf(0).Y);
        Hero = Puppet.Make(HeroRoot, "Traveller", HeroSize).SortedAt(SortingOrders.Actors);
        Hero.Transform.LocalPosition = new(0, 0, HeroDepth);

        Die = new(Kit.Group(ring, "Landing").At(Anchors.Center, DieX, DieY));
        Die.Root.Transform.SortedAt(SortingOrders.Actors);
        Number = EventSprites.Add(overlay, "roll-1", "Number");
        Number.Rect.At(Anchors.Center, DieX, NumberY);
        Number.Alpha = 0;
        NumberBurst = Sparkles.Burst(Number.Transform, count: 16, speed: 4).AboveControls();

        Currencies = new(screen, CurrencyBarLayout.AllIcons);
        Close = Booth.CloseButton(screen);
        AddTitle(board);
        Timer = new(board, TimerWidth);
        Timer.Root.At(Anchors.TopRight, TimerX, TitleY);
        Laps = new(board, lapShares);
        Laps.Root.At(Anchors.Top, 0, LapsY);
        Controls = new(screen);
        Controls.Root.At(Anchors.Bottom, 0, ControlsY);
    }

    /// <summary>They share their parent with <see cref="HeroRoot"/>, which hops to their anchored positions.</summary>
    public IReadOnlyList<BoardCellLayout> Cells { get; }
    public Particles LapBurst { get; }

    public RectTransform HeroRoot { get; }

    /// <summary>Animations: "Idle", "JumpStart", "JumpFinish", and the emotions "Scratch", "LookAround" and "Wave".</summary>
    public Puppet Hero { get; }

    public Die Die { get; }

    /// <summary>Shows the sprites "roll-1" to "roll-6" over the die.</summary>
    public Image Number { get; }
    public Particles NumberBurst { get; }

    public CurrencyBarLayout Currencies { get; }
    public Button Close { get; }
    public TimerLayout Timer { get; }
    public LapBarLayout Laps { get; }
    public RollControlsLayout Controls { get; }

    /// <summary>An area of a fixed size between the top bar and the controls. It is scaled down on a screen that is too low.</summary>
    static RectTransform AddBoardArea(Transform screen)
    {
        const float Height = 1000, Top = 100, Bottom = 164;
        var available = Kit.Group(screen, "Board Room").Fill(0, Top, 0, Bottom);
        var board = Kit.Group(available, "Board", Canvas.Width, Height);
        available.AddComponent<ScaleToFit>(fit => fit.Content = board);
        return board;
    }

    static void AddTitle(RectTransform board)
    {
        const float Width = 430, Margin = 26;
        var title = Kit.Text(board, "MILL ISLAND", TextStyles.Title.At(FontSizes.DisplaySmall), Width);
        title.Align = Align.Left;
        title.Rect.At(Anchors.TopLeft, Margin + Width / 2, TitleY);
    }
}
