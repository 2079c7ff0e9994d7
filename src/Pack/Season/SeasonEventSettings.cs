using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the season's screen.</summary>
public interface ISeasonEventSettings : IAdvertisedScreenSettings
{
    /// <summary>The free track, from the lowest level up. It needs one reward at least, and one for each level at most.</summary>
    List<SeasonEventReward> FreeReawards { get; }

    /// <summary>The second track. The main reward opens only after one of these has been claimed for every level.</summary>
    List<SeasonEventReward> PassReawards { get; }

    /// <summary>The index of the last level; the first is 0.</summary>
    int MaxLevel { get; }
    int PointsPerLevel { get; }
    int PointsPerBonus { get; }
    TesselRouletteSettings SpinRouletteWeaponSkinSettings { get; }
    TesselRouletteSettings SpinRouletteCharacterSkinSettings { get; }
    TesselRouletteSettings SpinRouletteGemsSettings { get; }
    PowerMeterSettings PowerMeterSettings { get; }
    InfoPopupSettings InfoPopupSettings { get; }
    string Title { get; }
    string Nameplate { get; }

    /// <summary>The bar's badge while the main reward is next.</summary>
    Sprite? MainRewardBarIcon { get; }

    /// <summary>A template that is shown in the header; null for none.</summary>
    SceneObject? MainRewardPreview { get; }
    SeasonEventReward MainReaward { get; }

    /// <summary>Bought with points after the main reward, any number of times.</summary>
    SeasonEventReward BonusReawards { get; }
    Sprite? BonusRewardBarIcon { get; }

    /// <summary>Credits a currency, in the frame of the claim.</summary>
    Action<Reward> OnGetCurrencyReaward { get; }
}

/// <inheritdoc cref="ISeasonEventSettings"/>
public sealed class SeasonEventSettings : ISeasonEventSettings
{
    public List<SeasonEventReward> FreeReawards { get; set; } = [];
    public List<SeasonEventReward> PassReawards { get; set; } = [];
    public int MaxLevel { get; set; }
    public int PointsPerLevel { get; set; }
    public int PointsPerBonus { get; set; }
    public TesselRouletteSettings SpinRouletteWeaponSkinSettings { get; set; } = null!;
    public TesselRouletteSettings SpinRouletteCharacterSkinSettings { get; set; } = null!;
    public TesselRouletteSettings SpinRouletteGemsSettings { get; set; } = null!;
    public PowerMeterSettings PowerMeterSettings { get; set; } = null!;
    public InfoPopupSettings InfoPopupSettings { get; set; } = new();
    public string Title { get; set; } = "";
    public string Nameplate { get; set; } = "";
    public Sprite? MainRewardBarIcon { get; set; }
    public SceneObject? MainRewardPreview { get; set; }
    public SeasonEventReward MainReaward { get; set; } = null!;
    public SeasonEventReward BonusReawards { get; set; } = null!;
    public Sprite? BonusRewardBarIcon { get; set; }
    public Action<Reward> OnGetCurrencyReaward { get; set; } = null!;
    public string? Placement { get; set; } = RewardedVideoPlacements.SeasonEvent;
}
