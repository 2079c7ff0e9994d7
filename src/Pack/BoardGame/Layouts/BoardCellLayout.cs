using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A cell of the board: a tile with a reward, on a base from which it rises under the hero. Corners are gold.</summary>
public sealed class BoardCellLayout
{
    public const string BaseSprite = "tile-base", ClaimedSprite = "tile-spent";

    const float BaseY = -14, IconSize = 60, IconY = 17, AmountWidth = 88, AmountY = -21;

    /// <summary>The announcer's share of the way from the board's centre to the cell. It hides neither hero nor amounts there.</summary>
    const float AnnouncerShare = .52f;

    /// <summary>The two anchored positions of <see cref="Tile"/>.</summary>
    public static readonly Vector2 Lowered = new(0, 4), Raised = new(0, 16);

    /// <param name="ring">The parent of the cell.</param>
    /// <param name="overlay">The parent of its announcer, which is drawn over the die.</param>
    /// <param name="index">Its index on the board.</param>
    public BoardCellLayout(Transform ring, Transform overlay, int index)
    {
        var position = BoardRing.PositionOf(index);
        Root = Kit.Group(ring, $"Cell {index}").At(Anchors.Center, position.X, position.Y);
        Base = EventSprites.Add(Root, BaseSprite, "Base");
        Base.Rect.At(Anchors.Center, 0, BaseY);
        IsCorner = index % BoardRing.Side == 0;
        Tile = EventSprites.Add(Root, IsCorner ? "tile-gold" : "tile-blue", "Top");
        Tile.Rect.AnchoredPosition = Lowered;
        Icon = EventSprites.Slot(Tile.Transform, IconSize);
        Icon.Frame().At(Anchors.Center, 0, IconY);
        Amount = Kit.Text(Tile.Transform, "", TextStyles.Count.At(FontSizes.Medium), AmountWidth);
        Amount.Rect.At(Anchors.Center, 0, AmountY);
        StepBurst = Sparkles.Burst(Root, count: 8).AboveControls();

        var start = position * AnnouncerShare - new Vector2(0, AnnouncerLayout.Rise / 2);
        Announcer = AnnouncerLayout.AddAmount(Kit.Group(overlay, $"Beside {index}").At(Anchors.Center, start.X, start.Y));
    }

    public bool IsCorner { get; }

    public RectTransform Root { get; }
    public Image Base { get; }
    public Image Tile { get; }
    public Image Icon { get; }
    public Label Amount { get; }
    public Particles StepBurst { get; }
    public MonopolyCurrencyAnnouncer Announcer { get; }
}
