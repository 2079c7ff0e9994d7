using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The layout of a popup that presents one reward: no window, only the reward in front of rotating rays.</summary>
public sealed class RewardSheet
{
    /// <summary>
    /// Canvas units for each world unit of a reward's object, and the height of its feet. The tallest, a wizard's hat with a star,
    /// just stays below the title when its owner jumps.
    /// </summary>
    const float ObjectScale = 255, ObjectY = -262;

    const float RaysSize = 1000, RewardY = 20, PictureSize = 260, AmountY = -190, AmountWidth = 500;
    const float TitleTop = 230, TitleWidth = 640, ButtonBottom = 240;
    const int ConfettiOrder = 40;

    /// <summary>Builds it on a popup's template, with an opaque backdrop and the transition.</summary>
    public RewardSheet(UiPopup popup)
    {
        // The screen's own title and prize would show through a dimmer.
        var backdrop = ScreenLayers.CachedBackdrop(popup.Transform, Fairground.Reward);
        Sheet = Kit.Filling(Kit.DesignFrame(popup.Transform), "Reward");
        UiItemTemplate.AddPop(popup, Sheet, backdrop);
        Kit.Rays(Sheet, RaysSize).Rect.At(Anchors.Center, 0, RewardY);
        Title = Kit.Text(Sheet, "NEW REWARD!", TextStyles.ArchedTitle, TitleWidth);
        Title.Rect.At(Anchors.Top, 0, -TitleTop);

        Prize = Kit.Filling(Sheet, "Prize");
        ObjectRoot = Kit.Group(Prize, "Object").At(Anchors.Center, 0, ObjectY);
        ObjectRoot.LocalScale = new(ObjectScale);
        ObjectRoot.SceneObject.Layer = Layers.Interface;
        Picture = Kit.Picture(Prize, "Picture", PictureSize, PictureSize);
        Picture.Rect.At(Anchors.Center, 0, RewardY);
        Amount = Kit.Text(Prize, "", TextStyles.Title.At(FontSizes.DisplayXLarge).In(Color.White, Art.Palette.Gold), AmountWidth);
        Amount.Rect.At(Anchors.Center, 0, AmountY);

        Continue = Kit.MainButton(Sheet, "CONTINUE");
        Continue.Rect.At(Anchors.Bottom, 0, ButtonBottom);
        Continue.AddComponent<EscapeButton>();
        Confetti = Kit.Confetti(Kit.Group(Sheet, "Burst").At(Anchors.Center, 0, RewardY),
            prepare: static confetti => confetti.AddComponent<RelativeSortingOrder>(order => order.order = ConfettiOrder));
    }

    public RectTransform Sheet { get; }
    public Label Title { get; }

    /// <summary>Holds the object, the picture and the amount.</summary>
    public RectTransform Prize { get; }
    public RectTransform ObjectRoot { get; }
    public Image Picture { get; }
    public Label Amount { get; }
    public Button Continue { get; }
    public Particles Confetti { get; }
}
