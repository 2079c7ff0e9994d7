using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The board game: purses and laps above, the board in the room that is left, the roll button below.</summary>
public sealed class BoardLayout
{
    const float HeroSize = 110, Above = 100, Below = 164;

    static readonly Vector2 boardSize = new(Canvas.Width, 1000), middle = new(0, -118), landing = new(10, -84);

    /// <param name="screen">Its canvas.</param>
    /// <param name="lapShares">Where the lap rewards stand on the bar, from 0 to 1.</param>
    public BoardLayout(Transform screen, params float[] lapShares)
    {
        Fittings.Shade(screen, Anchors.Top, 260);
        var board = Fittings.Between(screen, "Board", boardSize, Above, Below);
        var ring = Kit.Group(board, "Ring").At(Anchors.Center, middle.X, middle.Y);
        BoardScenery.Make(screen, ring);
        var news = Kit.Group(board, "News").At(Anchors.Center, middle.X, middle.Y).Raised(Layering.Header);
        Cells = [.. Enumerable.Range(0, BoardRing.Count).Select(i => new BoardCellLayout(ring, news, i))];
        LapBurst = Sparkles.Burst(Cells[0].Root, 40, 7).Lifted();

        HeroPlace = Kit.Group(ring, "Hero").At(Anchors.Center, BoardRing.PositionOf(0).X, BoardRing.PositionOf(0).Y);
        Hero = Puppet.Make(HeroPlace, "Traveller", HeroSize).Lifted(Layering.Actors);
        // Before the die, which he passes on the lowest row.
        Hero.Transform.LocalPosition = new(0, 0, -6 * HeroSize);

        Die = new(Kit.Group(ring, "Landing").At(Anchors.Center, landing.X, landing.Y));
        Die.Root.Transform.Lifted(Layering.Actors);
        Number = EventSprites.Add(news, "roll-1", "Number");
        Number.Rect.At(Anchors.Center, landing.X, landing.Y + 160);
        Number.Alpha = 0;
        NumberBurst = Sparkles.Burst(Number.Transform, 16, 4).Lifted();

        Currencies = new(screen, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems, CurrencyBarLayout.Hammers, CurrencyBarLayout.Dice);
        Close = Booth.CloseButton(screen);
        var title = Kit.Text(board, "MILL ISLAND", TextStyles.Title.At(58), 430);
        title.Align = Align.Left;
        title.Rect.At(Anchors.TopLeft, 26 + 215, -28);
        Timer = new(board, 196);
        Timer.Root.At(Anchors.TopRight, -120, -28);
        Laps = new(board, lapShares);
        Laps.Root.At(Anchors.Top, 0, -140);
        Controls = new(screen);
        Controls.Root.At(Anchors.Bottom, 0, 92);
    }

    /// <summary>The cells' positions are those to which <see cref="HeroPlace"/> hops.</summary>
    public IReadOnlyList<BoardCellLayout> Cells { get; }
    public Particles LapBurst { get; }

    public RectTransform HeroPlace { get; }

    /// <summary>Knows "Idle", "JumpStart", "JumpFinish", and "Scratch", "LookAround" and "Wave" for when he waits.</summary>
    public Puppet Hero { get; }

    public Die Die { get; }

    /// <summary>Shows the pictures "roll-1" to "roll-6" over the die.</summary>
    public Image Number { get; }
    public Particles NumberBurst { get; }

    public CurrencyBarLayout Currencies { get; }
    public Button Close { get; }
    public TimerLayout Timer { get; }
    public LapBarLayout Laps { get; }
    public RollControlsLayout Controls { get; }
}
