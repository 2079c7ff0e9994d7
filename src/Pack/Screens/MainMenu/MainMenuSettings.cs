using Engine.Rendering;
using Modules.UiKit.FlowKit.Tessel.LiveOps;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The feature buttons of the pack's main menu.</summary>
[Flags]
public enum ButtonType { None = 0, CharacterSkins = 1, Builder = 2, Pets = 4, Roulette = 8, WeaponsSkins = 16 }

/// <summary>The settings of the pack's main menu. A button without an action does nothing.</summary>
public interface IMainMenuSettings : IScreenSettings
{
    string CurrentLevelText { get; }
    ButtonType LockedButtons { get; }

    /// <summary>The events that have an icon; null for none.</summary>
    Dictionary<LiveOpsType, ILiveOpsSmallIconSettings>? LiveOpsSmallIconSettings { get; }
    Action? OnPlayClicked { get; }
    Action? OnRouletteClicked { get; }
    Action? OnBuilderClicked { get; }
    Action? OnCharacterSkinsClicked { get; }
    Action? OnWeaponSkinsClicked { get; }
    Action? OnPetsClicked { get; }
    Action? OnSettingsClicked { get; }

    /// <summary>The levels on the progress strip.</summary>
    Func<int> GetLevelsCount { get; }

    /// <summary>All finished levels; the strip begins anew each time it is full.</summary>
    Func<int> GetLevelsFinishedCount { get; }

    /// <summary>The sprites at the two ends of the strip.</summary>
    Func<Sprite?> GetCurrentProgressBackgroundSprite { get; }
    Func<Sprite?> GetNextProgressBackgroundSprite { get; }
}

/// <inheritdoc cref="IMainMenuSettings"/>
public sealed class MainMenuSettings : IMainMenuSettings
{
    public string CurrentLevelText { get; set; } = "";
    public ButtonType LockedButtons { get; set; }
    public Dictionary<LiveOpsType, ILiveOpsSmallIconSettings>? LiveOpsSmallIconSettings { get; set; }
    public Action? OnPlayClicked { get; set; }
    public Action? OnRouletteClicked { get; set; }
    public Action? OnBuilderClicked { get; set; }
    public Action? OnCharacterSkinsClicked { get; set; }
    public Action? OnWeaponSkinsClicked { get; set; }
    public Action? OnPetsClicked { get; set; }
    public Action? OnSettingsClicked { get; set; }
    public Func<int> GetLevelsCount { get; set; } = null!;
    public Func<int> GetLevelsFinishedCount { get; set; } = null!;
    public Func<Sprite?> GetCurrentProgressBackgroundSprite { get; set; } = null!;
    public Func<Sprite?> GetNextProgressBackgroundSprite { get; set; } = null!;
}
