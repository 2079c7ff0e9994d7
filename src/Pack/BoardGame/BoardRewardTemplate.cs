using Art.Controls;
using Art.Events;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The rewards of the board game: the cells of the board, and what full laps earn.</summary>
static class BoardRewardTemplate
{
    const float BlendSeconds = .2f;

    /// <summary>A tile with a reward, on a base from which it rises under the hero. Corners are gold.</summary>
    /// <param name="ring">The parent of the cell.</param>
    /// <param name="overlay">The parent of its announcer, which is drawn over the die.</param>
    /// <param name="index">Its index on the board.</param>
    public static MonopolyDeskElement AddCell(RectTransform ring, RectTransform overlay, int index)
    {
        const float BaseY = -14, LoweredY = 4, RaisedY = 16, BumpSeconds = .16f;
        const float IconSize = 60, IconY = 17, AmountWidth = 88, AmountY = -21;
        bool isCorner = index % BoardRing.Side == 0;
        var position = BoardRing.PositionOf(index);
        var root = Kit.Group(ring, $"Cell {index}").At(Anchors.Center, position.X, position.Y);
        var ground = EventSprites.Add(root, "tile-base", "Base");
        ground.Rect.At(Anchors.Center, 0, BaseY);
        var tile = EventSprites.Add(root, isCorner ? "tile-gold" : "tile-blue", "Top");
        tile.Rect.AnchoredPosition = new(0, LoweredY);
        return root.AddComponent<MonopolyDeskElement>(cell =>
        {
            AddIcon(cell, tile, IconSize, IconY);
            AddAmount(cell, tile, FontSizes.Medium, AmountWidth, AmountY);
            cell.type = isCorner ? MonopolyDeskElement.ColorType.Yellow : MonopolyDeskElement.ColorType.Blue;
            cell.backUpRectTransform = tile.Rect;
            cell.backUpBlendImage = AddBlend(tile, EventSprites.Of("tile-spent"));
            cell.backDownBlendImage = AddBlend(ground, EventSprites.Spent("tile-base"));
            cell.stepRootEffect = Sparkles.Burst(root, count: 8).AboveControls();
            cell.announcer = AddAnnouncer(overlay, index);
            cell.deskElementBumpAnimation = TweenPresets.Move(BumpSeconds, new(0, LoweredY), new(0, RaisedY));
        });
    }

    /// <summary>A reward above the laps bar, with a tag that shows the laps it needs.</summary>
    /// <param name="bar">The parent transform.</param>
    /// <param name="share">Its position on the bar, from 0 to 1.</param>
    public static MonopolyLapsElement AddLapReward(RectTransform bar, float share)
    {
        const float Y = 60, IconSize = 66, IconY = 8, AmountWidth = 80, AmountY = -20, TagY = -13, LapsWidth = 42, LapsY = 2;
        const float CheckSize = 52, CheckInset = 14, TwinkleSize = 80, PopSeconds = .25f;
        var back = EventSprites.Add(bar, "lap-back", "Reward");
        back.Rect.At(Anchors.Center with { X = share }, 0, Y);
        return back.AddComponent<MonopolyLapsElement>(element =>
        {
            AddIcon(element, back, IconSize, IconY);
            AddAmount(element, back, FontSizes.Small, AmountWidth, AmountY);
            // The icon's slot fits any native size by itself.
            element.ScaleIconSkinsMultiplier = 1;
            element.backBlendImage = AddBlend(back, EventSprites.Spent("lap-back"));
            var tag = EventSprites.Add(back.Transform, "lap-tag", "Tag");
            tag.Rect.At(Anchors.Bottom, 0, TagY);
            element.lapsInfoBlendImage = AddBlend(tag, EventSprites.Spent("lap-tag"));
            element.lapsTextInfo = Kit.Text(tag.Transform, "", TextStyles.Count.At(FontSizes.Small), LapsWidth);
            element.lapsTextInfo.Rect.At(Anchors.Center, 0, LapsY);
            var check = Kit.Icon(back.Transform, "check", CheckSize);
            check.Color = Tone.Go.Light;
            element.claimDoneIcon = check.Rect.At(Anchors.TopRight, -CheckInset, -CheckInset).SceneObject;
            element.claimDoneIcon.SetActive(false);
            element.claimDoneAnimation = TweenPresets.Scale(PopSeconds, 0, 1, TweenPresets.Overshoot);
            element.idleEffect = Sparkles.Twinkle(back.Transform, TwinkleSize, TwinkleSize, rate: 1.2f).AboveControls();
        });
    }

    static void AddIcon(MonopolyElement element, Image back, float size, float y)
    {
        var icon = EventSprites.Slot(back.Transform, size);
        icon.Frame().At(Anchors.Center, 0, y);
        element.icon = BlendImage.AddTo(icon);
        element.iconCurrencyTransform = icon.Transform;
        element.materialBlendAnimation = TweenPresets.Factor(BlendSeconds);
    }

    static void AddAmount(MonopolyElement element, Image back, float fontSize, float width, float y)
    {
        element.textInfo = Kit.Text(back.Transform, "", TextStyles.Count.At(fontSize), width);
        element.textInfo.Rect.At(Anchors.Center, 0, y);
        element.materialTextOutlineAnimation = TweenPresets.Tint(BlendSeconds, TextStyles.Count.OutlineColor,
            TextStyles.ButtonOff.OutlineColor);
        element.materialTextAnimation = TweenPresets.Tint(BlendSeconds, TextStyles.Count.Top, TextStyles.ButtonOff.Top);
    }

    static BlendImage AddBlend(Image image, Sprite? claimed) => image.AddComponent<BlendImage>(blend => blend.secondSprite = claimed);

    /// <summary>It starts between the board's centre and the cell, where it hides neither hero nor amounts.</summary>
    static MonopolyCurrencyAnnouncer AddAnnouncer(RectTransform overlay, int index)
    {
        const float Share = .52f;
        var start = BoardRing.PositionOf(index) * Share - new Vector2(0, AnnouncerTemplate.Rise / 2);
        return AnnouncerTemplate.AddAmount(Kit.Group(overlay, $"Beside {index}").At(Anchors.Center, start.X, start.Y));
    }
}
