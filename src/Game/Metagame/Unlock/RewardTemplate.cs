using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>What the reward popup looks like: no window, the reward itself stands before turning rays.</summary>
static class RewardTemplate
{
    const float ThingScale = 270;

    public static void Build(RewardScreen popup)
    {
        var dim = Kit.Dim(popup.Transform);
        var stage = Kit.Stage(popup.Transform);
        var sheet = Kit.Filling(stage, "Reward");
        UiItemTemplate.AddPop(popup, sheet, dim);
        Kit.Rays(sheet, 1000).Rect.At(Anchors.Center, 0, 60);
        Kit.Text(sheet, "New reward!", TextStyles.Title with { Bow = .32f }, 640).Rect.At(Anchors.Top, 0, -230);
        popup.headerSprite = Kit.Group(sheet, "Header", 110, 110).At(Anchors.Top, 0, -110)
            .AddComponent<Image>(image =>
            {
                image.PreservesAspect = true;
                image.IsHitTestable = false;
            });

        // Things of the world are as large here as so many canvas units for each of theirs.
        var root = Kit.Group(sheet, "Object").At(Anchors.Center, 0, -190);
        root.LocalScale = new(ThingScale);
        root.SceneObject.Layer = Layers.Interface;
        popup.rewardRoot = root;
        popup.rewardSprite = Kit.Group(sheet, "Picture", 260, 260).At(Anchors.Center, 0, 60)
            .AddComponent<Image>(image =>
            {
                image.PreservesAspect = true;
                image.IsHitTestable = false;
            });
        popup.rewardAmountText = Kit.Text(sheet, "", TextStyles.Title.At(92).In(Color.White, Art.Palette.Gold), 500);
        popup.rewardAmountText.Rect.At(Anchors.Center, 0, -160);
        popup.buttonExit = Kit.MainButton(sheet, "Continue");
        popup.buttonExit.Rect.At(Anchors.Bottom, 0, 240);
        popup.openScreenSoundSettings = new() { soundKey = "ResultScreenOpen" };
        popup.rewardCoinsSoundSettings = new() { soundKey = "CoinsAppearance" };
        popup.particles = [Kit.Confetti(Kit.Group(sheet, "Burst").At(Anchors.Center, 0, 60),
            prepare: static scraps => scraps.AddComponent<RelativeSortingOrder>(order => order.order = 40))];
    }
}
