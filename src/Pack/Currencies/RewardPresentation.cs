using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// Pay first, animate after. A screen grants a reward in the frame that takes its price, so a killed game has one or the other, and
/// presents it when its animation gets there.
/// </summary>
static class RewardPresentation
{
    /// <summary>Credits the reward now. The bar leaves a currency out of its count until it is presented.</summary>
    public static void GrantUnseen(this UiCurrencyHud hud, Reward reward, Action<Reward>? credit)
    {
        if (reward.Type == RewardType.Currency) hud.Withhold(reward.Id, reward.Amount);
        reward.Grant(credit);
    }

    /// <summary>Flies a currency to the bar, or shows an item in the unlock popup.</summary>
    /// <param name="hud">The bar that it was granted with.</param>
    /// <param name="reward">Granted by <see cref="GrantUnseen"/>.</param>
    /// <param name="from">The world position at which a trail starts.</param>
    /// <param name="onPresented">Called when the trail lands or the popup hides; at once for a currency without an entry.</param>
    public static void Present(this UiCurrencyHud hud, Reward reward, Vector3 from, Action? onPresented = null)
    {
        if (reward.Type != RewardType.Currency) ShowUnlockPopup(reward, onPresented);
        else if (hud.FindCurrencyRootTransform(reward.Id) == null) onPresented?.Invoke();
        else hud.PlayCurrencyTrailFx(reward.Id, from, (() => hud.Release(reward.Id, reward.Amount)) + onPresented);
    }

    public static void ShowUnlockPopup(Reward item, Action? onHide = null) => Services.GetService<IUiManager>()
        ?.Show(UiPopupType.NewItemUnlock, new PopupUnlockSettings { Reward = item, OnScreenHide = onHide }, null);

    /// <summary>The item last won under a meta key, which a claimed cell shows instead of drawing another; null if unknown.</summary>
    public static Reward? WonAt(string meta) => RewardsPool.Service?.GetSelectedItem(meta) is { } id
        && Services.GetRequiredService<IContentDatabase>().Get(id) is { } item ? Reward.CreateFromContentItem(item) : null;

    /// <summary>Records what was won under a meta key, for <see cref="WonAt"/>.</summary>
    public static void NoteWonAt(string meta, Reward reward) => RewardsPool.Service?.SetSelectedItem(meta, reward.Id);
}
