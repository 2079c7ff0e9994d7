using Engine;
using Modules.UiKit.Builder;

/// <summary>Lets the builder take the game's stars.</summary>
public sealed class CustomFunFairSettings : IBuilderSettings
{
    static readonly Action<int> spendMoney = static amount => Env.Instance.Inventory.Stars.TryAdd(-amount);

    public Transform? Root => null;
    public Func<int, bool> IsEnoughCurrency => static amount => Env.Instance.Inventory.Stars.HasEnough(amount);
    public Action<int> SpendMoney => spendMoney;
    public string BuildingPreviewSoundKey => Env.Instance.Sound.BuildingPreviewSoundKey.Track;
    public string BuildingUnlockSoundKey => Env.Instance.Sound.BuildingUnlockSoundKey.Track;
    public string DecorUnlockSoundKey => Env.Instance.Sound.DecorUnlockSoundKey.Track;
    public bool ShouldShowDecorAfterUnlock => Env.Instance.ABTestData.ShouldShowDecorAfterUnlock;
    public float LocationUnlockDelay => 0;
    public bool ZoomOutToPreviousPosition => true;
}
