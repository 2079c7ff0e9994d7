using Engine;
using Engine.Interface;

/// <summary>The pig and what goes into it.</summary>
public sealed partial class MetagameRoomUI
{
    /// <summary>For developers; the game of a player has none of these.</summary>
    [Authored] public Button? addPiggyCoinsButton, removePiggyCoinsButton, giveRewardForReturnButton, giveRewardForReturnTimeMachineButton;

    public void ShowPiggyBankScreen()
    {
        if (IsLeaving) return;
        Env.Instance.UI.Messages.ShowUIMessageBoxPiggyBankScreen(
            static () => Env.Instance.PiggyBank.PiggyCoins, static () => Inventory.Coins.Count, TakePiggyCoins);
    }

    public void ShowRewardForReturn(Action? onCompleteCallback) => Env.Instance.UI.Messages.ShowUIMessageBoxRewardForReturnScreen(() =>
    {
        piggyBankWidget.Refresh();
        onCompleteCallback?.Invoke();
    });

    public void InitPiggyBank()
    {
        piggyBankWidget.PiggyButton.Clicked += ShowPiggyBankScreen;
        var controller = Room!.Controller!;
        if (addPiggyCoinsButton != null) addPiggyCoinsButton.Clicked += controller.AddPiggyCoins;
        if (removePiggyCoinsButton != null) removePiggyCoinsButton.Clicked += controller.RemovePiggyCoins;
        if (giveRewardForReturnButton != null) giveRewardForReturnButton.Clicked += controller.GiveRewardForReturn;
        if (giveRewardForReturnTimeMachineButton != null) giveRewardForReturnTimeMachineButton.Clicked += MakeRewardDue;
    }

    /// <summary>The pig keeps what the purse can't take.</summary>
    void TakePiggyCoins()
    {
        int coins = Inventory.PiggyCoins.Count;
        if (Inventory.Coins.TryAdd(coins)) Inventory.PiggyCoins.TrySpend(coins);
        Storage.Save();
        piggyBankWidget.Refresh();
    }

    static void MakeRewardDue()
    {
        var enough = TimeSpan.FromSeconds(Env.Instance.ABTestData.timeBetweenPassiveRewardInSec + 1);
        Inventory.SetLastRewardForReturnTime((Time.Now - enough).Ticks);
        Inventory.Save();
        RewardForReturnController.IsItNewSession = true;
    }
}
