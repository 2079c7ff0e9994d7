using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>One level of the season's scaffold: its beam, its ladder and its badge. Level 0 has a leaf in place of a number.</summary>
public sealed class LevelBadgeLayout
{
    public const float LadderWidth = 62, BeamHeight = 22;

    const float BracesWidth = 200, BracesHeight = 80, BracesY = -2, BeamWidth = 680, BeamY = 34, BadgeY = 14, IconSize = 58;
    const float NumberWidth = 62, NumberY = 3;

    public LevelBadgeLayout()
    {
        Root = Kit.Group(null, "Level", SeasonLayout.ColumnWidth, SeasonLayout.RowHeight);
        Separator = Booth.Painted(Root, "Braces", SeasonPanels.Braces, BracesWidth, BracesHeight).At(Anchors.Top, 0, BracesY).SceneObject;
        Booth.Painted(Root, "Ladder", SeasonPanels.Ladder, LadderWidth, SeasonLayout.RowHeight).At(Anchors.Center, 0, 0);
        Booth.Painted(Root, "Beam", SeasonPanels.Beam, BeamWidth, BeamHeight).At(Anchors.Bottom, 0, BeamY);
        Back = EventSprites.Add(Root, SeasonPanels.Badges[0].Picture, "Badge");
        Back.Rect.At(Anchors.Center, 0, BadgeY);
        Number = AddNumber(Back.Transform);
        Icon = Kit.Icon(Back.Transform, "leaf", IconSize);
        Icon.Rect.At(Anchors.Center, 0, NumberY);
        Shine = Sparkles.Burst(Back.Transform).AboveControls();
    }

    public RectTransform Root { get; }
    public Image Back { get; }
    public Label Number { get; }
    public Image Icon { get; }

    /// <summary>The braces that carry the next level.</summary>
    public SceneObject Separator { get; }

    public Particles Shine { get; }

    /// <summary>The label for the number on a badge's sprite.</summary>
    internal static Label AddNumber(Transform badge)
    {
        var number = Kit.Text(badge, "", TextStyles.Button.At(FontSizes.XXLarge), NumberWidth);
        number.Rect.At(Anchors.Center, 0, NumberY);
        return number;
    }
}
