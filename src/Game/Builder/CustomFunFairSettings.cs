using Engine;
using Modules.UiKit.Builder;

/// <summary>The builder's settings in this game: stars pay for buildings. Every value is read at the moment of the call.</summary>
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

    /// <summary>The game's own A/B value. The decor list goes by <see cref="IBuilderAbTestData"/> instead.</summary>
    public bool IsDecorPreviewEnabled => Env.Instance.ABTestData.IsDecorPreviewEnabled;
}
