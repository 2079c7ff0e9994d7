using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The settings that the game gives the builder for each visit.</summary>
public interface IBuilderSettings : IScreenSettings
{
    /// <summary>The parent of the builder's world; null for the scene root.</summary>
    Transform? Root { get; }
    Func<int, bool> IsEnoughCurrency { get; }
    Action<int> SpendMoney { get; }
    string BuildingPreviewSoundKey { get; }
    string BuildingUnlockSoundKey { get; }
    string DecorUnlockSoundKey { get; }

    /// <summary>Whether free look opens after the last show of a visit, if decor is left to take.</summary>
    bool ShouldShowDecorAfterUnlock { get; }

    /// <summary>Seconds that the unlock of a location without a fly-in takes.</summary>
    float LocationUnlockDelay { get; }

    /// <summary>Whether zooming out returns to the position before the zoom, rather than pulling straight back.</summary>
    bool ZoomOutToPreviousPosition { get; }
}
