namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>
/// The collaborators of the room builder, through which its views reach everything. It has nothing to do with the service of the
/// same name in <c>Modules.UiKit.Builder</c>. The properties are null until <see cref="Initialize"/>.
/// </summary>
public interface IBuilderService
{
    IBuilderSettings Settings { get; }

    IBuilderStatistics Statistics { get; }

    IBuilderPassiveRewards PassiveRewards { get; }

    IBuilderProposal Proposal { get; }

    ITimeValidator TimeValidator { get; }

    IBuilderCurrency Currency { get; }

    IBuilderUpgrades Upgrades { get; }

    IBuilderRewards Rewards { get; }

    IEffectService Effects { get; }

    IEffectSettings EffectsSettings { get; }

    /// <summary>Wires the collaborators; each null is replaced by its default. The flow that shows the builder calls it once.</summary>
    void Initialize(IBuilderSettings? settings = null, IBuilderStatistics? statistics = null, IBuilderPassiveRewards? passiveRewards = null,
        IBuilderProposal? proposal = null, ITimeValidator? timeValidator = null, IBuilderCurrency? currency = null,
        IBuilderUpgrades? upgrades = null, IBuilderRewards? rewards = null, IEffectService? effects = null,
        IEffectSettings? effectsSettings = null);
}
