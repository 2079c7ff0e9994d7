using Engine;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;

namespace Showcases;

/// <summary>A later visit to the builder: a find becomes a trophy, and then the second island opens for its first building.</summary>
public sealed class TrophyShowcase : Showcase
{
    const int BuildingsOfFirstIsland = 6;

    public override void Build() => BuilderVisit.Start(State.BuilderUnlock, static () =>
    {
        var builder = BuilderService.Service!;
        BuilderVisit.StoreBuildings(BuildingsOfFirstIsland);
        builder.TrophiesService.IncrementLevelTrophy(builder.TrophiesService.GetCurrentTrophyType()!);
        Env.Instance.Inventory.Stars.Count = builder.UnlockService.GetNextUnlockPrice();
    });
}
