/*
 * Makes the object that SeasonContent registers as the level badge, and shares its look with the
 * header's bar. Make stacks braces, ladder, beam and badge under one root and then hands the parts
 * to a UiSeasonEventLevelElement. SeasonBarTemplate calls AddNumber and reads Styles too, so a
 * change to either shows on the track and in the header alike.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of one level of the season's scaffold: its beam, its ladder and its badge.</summary>
static class LevelBadgeTemplate
{
    public const float LadderWidth = 62, BeamHeight = 22;

    const float NumberWidth = 62, NumberY = 3;

    /// <summary>
    /// Each read builds a new array with new elements, in the order of SeasonPanels.Badges, so the
    /// badge and the bar hold separate copies.
    /// </summary>
    public static SeasonEventStateData.LevelElement[] Styles => Array.ConvertAll(SeasonPanels.Badges, static badge =>
        new SeasonEventStateData.LevelElement
        {
            minIndexForSprite = badge.From,
            sprite = EventSprites.Of(badge.Picture),
            outlineColor = badge.Edge,
        });

    public static SceneObject Make()
    {
        const float BracesWidth = 200, BracesHeight = 80, BracesY = -2, BeamWidth = 680, BeamY = 34, BadgeY = 14, IconSize = 58;
        const float BlendSeconds = .25f;
        var root = Kit.Group(null, "Level", SeasonTemplate.ColumnWidth, SeasonTemplate.RowHeight);
        var braces = Booth.Painted(root, "Braces", SeasonPanels.Braces, BracesWidth, BracesHeight).At(Anchors.Top, 0, BracesY);
        // As high as the level itself, so that the ladders of levels stacked without a gap meet in
        // one line.
        Booth.Painted(root, "Ladder", SeasonPanels.Ladder, LadderWidth, SeasonTemplate.RowHeight).At(Anchors.Center, 0, 0);
        Booth.Painted(root, "Beam", SeasonPanels.Beam, BeamWidth, BeamHeight).At(Anchors.Bottom, 0, BeamY);
        // The first style's picture is a start value; the component gets the whole list below.
        var back = EventSprites.Add(root, SeasonPanels.Badges[0].Picture, "Badge");
        back.Rect.At(Anchors.Center, 0, BadgeY);
        return root.AddComponent<UiSeasonEventLevelElement>(badge =>
        {
            badge.separator = braces.SceneObject;
            badge.levelBackImage = BlendImage.AddTo(back);
            badge.levelNumberText = AddNumber(back.Transform);
            badge.iconImage = Kit.Icon(back.Transform, "leaf", IconSize);
            // The leaf takes the same place as the number, so the two would overlap if both were
            // shown.
            badge.iconImage.Rect.At(Anchors.Center, 0, NumberY);
            badge.rhombBarShineEffect = Sparkles.Burst(back.Transform).AboveControls();
            badge.uiLevelElementsData = Styles;
            badge.blendAnimation = TweenPresets.Factor(BlendSeconds);
        }).SceneObject;
    }

    /// <summary>The label for the number on a badge's sprite.</summary>
    public static Label AddNumber(Transform badge)
    {
        var number = Kit.Text(badge, "", TextStyles.Button.At(FontSizes.XXLarge), NumberWidth);
        number.Rect.At(Anchors.Center, 0, NumberY);
        return number;
    }
}
