using Engine;
using Modules.UiKit.FlowKit;

namespace Showcases;

/// <summary>A new player's first visit to the builder, with stars for two buildings: the welcome, the shows, the hint, the decor.</summary>
public sealed class BuilderShowcase : Showcase
{
    const int Stars = 14;

    public override void Build() => BuilderVisit.Start(State.BuilderUnlock, static () => Env.Instance.Inventory.Stars.Count = Stars);
}
