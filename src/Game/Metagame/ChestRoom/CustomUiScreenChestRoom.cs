using Engine;
using Modules.UiKit;

/// <summary>The game's chest room, with a coin flight from each chest and haptics.</summary>
public sealed class CustomUiScreenChestRoom : UiScreenChestRoom
{
    protected override void OnCreated()
    {
        base.OnCreated();
        moneyWidget.OnFlightEnd += () => moneyWidget.SetValueWithBounce(RevealedMoney);
    }

    protected override void OpenChest(int chestIndex) => OpenNextPrize(chestIndex, static reward => reward.Icon, reward =>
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
    });
}
