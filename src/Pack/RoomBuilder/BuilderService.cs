/*
 * Holds the collaborators that the room builder's views reach through the service locator, and
 * wires them together in one call. Initialize first picks every collaborator, either the one
 * passed in or a default, and only then starts them, because some receive others as arguments.
 * Settling the pending rewards comes last, once the collaborators are in place.
 */
using Modules.General;
using Modules.General.InitializationQueue;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <inheritdoc cref="IBuilderService"/>
/// <remarks>A queue configuration must name it in full, as there is another class of this name.</remarks>
[InitQueueService(999, typeof(IBuilderService))]
public class BuilderService : IBuilderService
{
    public IBuilderSettings Settings { get; set; } = null!;

    public IBuilderStatistics Statistics { get; set; } = null!;

    public IBuilderPassiveRewards PassiveRewards { get; set; } = null!;

    public IBuilderProposal Proposal { get; set; } = null!;

    public ITimeValidator TimeValidator { get; set; } = null!;

    public IBuilderCurrency Currency { get; set; } = null!;

    public IBuilderUpgrades Upgrades { get; set; } = null!;

    public IBuilderRewards Rewards { get; set; } = null!;

    public IEffectService Effects { get; set; } = null!;

    public IEffectSettings EffectsSettings { get; set; } = null!;

    /// <summary>The service in the locator. Throws if the host has registered none.</summary>
    internal static IBuilderService Registered => Services.GetRequiredService<IBuilderService>();

    public void Initialize(IBuilderSettings? settings = null, IBuilderStatistics? statistics = null,
        IBuilderPassiveRewards? passiveRewards = null, IBuilderProposal? proposal = null, ITimeValidator? timeValidator = null,
        IBuilderCurrency? currency = null, IBuilderUpgrades? upgrades = null, IBuilderRewards? rewards = null,
        IEffectService? effects = null, IEffectSettings? effectsSettings = null)
    {
        // On the first call the property is still null, hence the null check; on a repeated call
        // this shuts the old validator down before its reference is overwritten.
        TimeValidator?.Deinitialize();

        Settings = settings ?? BuilderSettingsHub.Instance;
        Statistics = statistics ?? new BuilderStatistics();
        Proposal = proposal ?? new BuilderProposal();
        // Qualified with the namespace, because the plain name would bind to the property here,
        // not to the class.
        TimeValidator = timeValidator ?? new TimeValidator(Builder.TimeValidator.InkvaleUrl);
        PassiveRewards = passiveRewards ?? new BuilderPassiveRewards();
        Currency = currency ?? new BuilderCurrency();
        Upgrades = upgrades ?? new BuilderUpgrades();
        Rewards = rewards ?? new BuilderRewards();
        Effects = effects ?? new EffectService();
        // The fallback reads Settings, so this must stay below the line that assigns it.
        EffectsSettings = effectsSettings ?? Settings.Effects;

        // Takes references to collaborators that are themselves initialized only further down.
        Proposal.Initialize(Statistics, PassiveRewards, Currency, Upgrades, Settings.Rooms, Settings.Objects, null, null);
        TimeValidator.Initialize();
        // Builds one timer per room on this validator, so the validator is started first.
        PassiveRewards.Initialize(TimeValidator, Settings.Rooms);
        Upgrades.Initialize(Settings.Objects);
        Rewards.Initialize(Settings);
        Effects.Initialize(EffectsSettings);

        // What was still on its way when the last run ended.
        PendingRewards.SettleAll();
    }
}
