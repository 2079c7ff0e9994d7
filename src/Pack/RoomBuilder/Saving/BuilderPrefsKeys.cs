namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Every preference key of the room builder. Balances are not here: they are in the data-state store.</summary>
public static class BuilderPrefsKeys
{
    public const string WasBuilderForceShow = "was_builder_force_show";
    public const string BuilderDataHolderKey = "builder_data_holder_key";
    public const string TimeValidatorBackgroundEnter = "time_validator_background_enter";
    public const string PendingRewardsKey = "builder_pending_rewards";

    /// <summary>The prefix of an income timer's key; the room's index follows.</summary>
    public const string PassiveRewardTimerKey = "passive_reward_timer_key";

    /// <summary>The prefix of an offer's timer key; the proposal's id follows.</summary>
    public const string ProposalButtonTimerKey = "proposal_button_timer_key";

    /// <summary>Appended to a timer's key.</summary>
    public const string RealtimeTimerStartPostfix = "_realtime_time_started", RealtimeTimerFinishPostfix = "_realtime_time_finished";
}
