using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A cell of the board: a tile with a reward, in a socket from which it rises under the hero. Corners are gold.</summary>
public sealed class BoardCellLayout
{
    public const string BasePicture = "tile-base", SpentPicture = "tile-spent";

    /// <summary>The two positions of <see cref="Top"/>.</summary>
    public static readonly Vector2 Lowered = new(0, 4), Raised = new(0, 16);

    /// <param name="ring">Above it.</param>
    /// <param name="news">Above its announcer, which is drawn over the die.</param>
    /// <param name="index">Which of the board's.</param>
    public BoardCellLayout(Transform ring, Transform news, int index)
    {
        var place = BoardRing.PositionOf(index);
        Root = Kit.Group(ring, $"Cell {index}").At(Anchors.Center, place.X, place.Y);
        Base = EventSprites.Add(Root, BasePicture, "Base");
        Base.Rect.At(Anchors.Center, 0, -14);
        IsCorner = index % BoardRing.Side == 0;
        Top = EventSprites.Add(Root, Picture, "Top");
        Top.Rect.AnchoredPosition = Lowered;
        Icon = EventSprites.Slot(Top.Transform, 60);
        Icon.Frame().At(Anchors.Center, 0, 17);
        Amount = Kit.Text(Top.Transform, "", TextStyles.Count.At(29), 88);
        Amount.Rect.At(Anchors.Center, 0, -21);
        StepBurst = Sparkles.Burst(Root, 8).Lifted();
        // Towards the island, where it hides neither the hero nor another cell's amount.
        var inside = place * .52f - new Vector2(0, AnnouncerLayout.Rise / 2);
        Announcer = new(Kit.Group(news, $"Beside {index}").At(Anchors.Center, inside.X, inside.Y));
    }

    public bool IsCorner { get; }
    public string Picture => IsCorner ? "tile-gold" : "tile-blue";

    public RectTransform Root { get; }
    public Image Base { get; }
    public Image Top { get; }
    public Image Icon { get; }
    public Label Amount { get; }
    public Particles StepBurst { get; }
    public AnnouncerLayout Announcer { get; }
}
