using Engine;
using Modules.UiKit;

/// <summary>The game's chest room, with a coin flight from each chest and haptics.</summary>
public sealed class CustomUiScreenChestRoom : UiScreenChestRoom
{
    /// <summary>The tooltip on the offer of more keys. It is shown only while those keys are sure to win the best prize.</summary>
    [Authored] public SceneObject bestPrizeHint = null!;

    bool IsBestPrizeWithinNextKeys =>
        bestPrize.Type != RewardType.Currency && chestScreenItems.IndexOf(bestPrize) - openedChests is >= 0 and < MaxKeysValue;

    protected override void OnCreated()
    {
        base.OnCreated();
        moneyWidget.OnFlightEnd += () => moneyWidget.SetValueWithBounce(RevealedMoney);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        bestPrizeHint.SetActive(false);
    }

    protected override void OpenChest(int chestIndex)
    {
        OpenNextPrize(chestIndex, static reward => reward.Icon, reward => Chest_OnOpened(chestIndex, reward));
        bestPrizeHint.SetActive(IsBestPrizeWithinNextKeys);
    }

    void Chest_OnOpened(int chestIndex, Reward reward)
    {
        var env = Env.Instance;
        if (reward.Type == RewardType.Currency)
        {
            moneyWidget.CreateVisualMoney(chests[chestIndex].Transform);
            env.Taptic.Make(HapticPreset.LightImpact);
        }
        if (reward == bestPrize)
        {
            env.Taptic.Make(HapticPreset.HeavyImpact);
            CreatePopupUnlock(new() { Reward = reward, OnScreenHide = BestPrizePopup_OnHide });
        }
        else if (!IsAnyChestOpening) UpdatePanels();
    }
}
