namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IForceProposal
{
    /// <summary>Whether a flow may still take the player there unasked.</summary>
    bool CanForcePropose { get; }
}

public interface IAlertAvailability
{
    /// <summary>Whether the button that leads there should show an alert badge.</summary>
    bool CanShowAlert { get; }
}

/// <summary>When the room builder is worth a visit, and the offers of hammers that it makes.</summary>
public interface IBuilderProposal : IForceProposal, IAlertAvailability
{
    int FinishedLevelsCount { get; }

    bool IsBuilderAvailable { get; }

    ICurrencyButtonProposal CurrencyButtonProposal { get; }

    IRewardedVideoProposal RewardedVideoProposal { get; }

    /// <summary>A null offer is replaced by the default one.</summary>
    void Initialize(IBuilderStatistics statistics, IBuilderPassiveRewards passiveRewards, IBuilderCurrency builderCurrency,
        IBuilderUpgrades builderUpgrades, IBuilderRoomSettings roomSettings, IBuilderObjectSettings objectSettings,
        ICurrencyButtonProposal? currencyButtonProposal, IRewardedVideoProposal? rewardedVideoProposal);

    /// <summary>Ends all forced entries, for good.</summary>
    void MarkForceShow();

    /// <summary>Whether the player has hammers to spare for an object that no forced entry has pointed at yet.</summary>
    bool CanBuild();

    /// <summary>That object's key; empty if there is none.</summary>
    string UnlockObject();

    /// <summary>That object's room; 0 if there is none.</summary>
    int UnlockRoomIndex();
}
