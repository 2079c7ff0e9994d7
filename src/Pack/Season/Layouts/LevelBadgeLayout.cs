using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>One level of the season's scaffold: its beam, the ladder through it, and its number. The first has a leaf instead.</summary>
public sealed class LevelBadgeLayout
{
    public LevelBadgeLayout()
    {
        Root = Kit.Group(null, "Level", 224, SeasonLayout.Row);
        Separator = Fittings.Plate(Root, SeasonPanels.Braces, 200, 80, "Braces").At(Anchors.Top, 0, -2).SceneObject;
        Fittings.Plate(Root, SeasonPanels.Ladder, 62, SeasonLayout.Row, "Ladder").At(Anchors.Center, 0, 0);
        Fittings.Plate(Root, SeasonPanels.Beam, 680, 22, "Beam").At(Anchors.Bottom, 0, 34);
        Back = EventSprites.Add(Root, SeasonPanels.Badges[0].Picture, "Badge");
        Back.Rect.At(Anchors.Center, 0, 14);
        Number = Kit.Text(Back.Transform, "", TextStyles.Button.At(42), 62);
        Number.Rect.At(Anchors.Center, 0, 3);
        Icon = Kit.Icon(Back.Transform, "leaf", 58);
        Icon.Rect.At(Anchors.Center, 0, 3);
        Shine = Sparkles.Burst(Back.Transform).Lifted();
    }

    public RectTransform Root { get; }
    public Image Back { get; }
    public Label Number { get; }
    public Image Icon { get; }

    /// <summary>The braces that carry the next level.</summary>
    public SceneObject Separator { get; }

    public Particles Shine { get; }
}
