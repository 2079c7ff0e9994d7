using System.Collections;
using Modules.UiKit.Builder;

namespace Showcases.Robots;

/// <summary>Builds whatever the builder offers, in a look picked at random, and takes some decor if it takes videos at all.</summary>
sealed class BuilderRobot : ScreenRobot
{
    public override IEnumerator? NextMove()
    {
        if (Uncovered<BuilderScreen>() is not { } screen) return null;
        if (screen.GetComponentInChildren<NewTrophyUnlockPanel>() is { } trophy) return TapFirst(trophy.continueButton);
        if (screen.unlockPanel is { IsActive: true, canvasGroup.Interactable: true } panel) return Build(panel);
        if (screen.closeButton.AcceptsInput && TakeDecor(screen.GetComponent<BuilderDecorations>()!) is { } move) return move;
        return TapFirst(screen.continueButton, screen.closeButton);
    }

    IEnumerator? Build(BuilderUnlockPanel panel)
    {
        bool takesVideo = Player.TakesOffer();
        var cell = Player.Pick([.. panel.VariantCells.Where(cell => takesVideo || cell.Variant.UnlockType == ItemUnlockType.Hammers)]);
        bool needsVideo = cell.Variant.UnlockType == ItemUnlockType.RewardedVideo;
        return TapFirst(needsVideo ? cell.GetRewardedVideoButton().rewardButton : cell.GetHammersButton());
    }

    /// <summary>Only from the first cell, which needs no scrolling. Null when it has had enough.</summary>
    IEnumerator? TakeDecor(BuilderDecorations list)
    {
        if (list.Cells is not [var cell, ..] || !Player.TakesOffer()) return null;
        return TapFirst(cell.getButton, cell.adsGetButton.rewardButton, cell.previewButton);
    }
}
