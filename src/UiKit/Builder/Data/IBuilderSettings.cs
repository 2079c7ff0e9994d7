using Engine;

namespace Modules.UiKit.Builder;

/// <summary>What the game tells the builder on each visit.</summary>
public interface IBuilderSettings : IScreenSettings
{
    /// <summary>Above the builder's world; none for the scene itself.</summary>
    Transform? Root { get; }
    Func<int, bool> IsEnoughCurrency { get; }
    Action<int> SpendMoney { get; }
    string BuildingPreviewSoundKey { get; }
    string BuildingUnlockSoundKey { get; }
    string DecorUnlockSoundKey { get; }

    /// <summary>Goes on to the decor when something was built.</summary>
    bool ShouldShowDecorAfterUnlock { get; }

    /// <summary>Seconds before a new location shows itself.</summary>
    float LocationUnlockDelay { get; }

    /// <summary>Away from a thing, the camera returns to where it was before.</summary>
    bool ZoomOutToPreviousPosition { get; }
}
