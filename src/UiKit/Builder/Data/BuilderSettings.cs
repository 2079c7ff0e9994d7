using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Plain builder settings, for a game that needs no class of its own. Both callbacks must be set before a visit.</summary>
public class BuilderSettings : IBuilderSettings
{
    public Transform? Root { get; set; }
    public Func<int, bool> IsEnoughCurrency { get; set; } = null!;
    public Action<int> SpendMoney { get; set; } = null!;
    public string BuildingPreviewSoundKey { get; set; } = null!;
    public string BuildingUnlockSoundKey { get; set; } = null!;
    public string DecorUnlockSoundKey { get; set; } = null!;
    public bool ShouldShowDecorAfterUnlock { get; set; } = true;
    public float LocationUnlockDelay { get; set; }
    public bool ZoomOutToPreviousPosition { get; set; }
}
