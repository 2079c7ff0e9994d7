using Engine;
using Modules.UiKit.FlowKit;

namespace Showcases;

/// <summary>The builder's finished world in free look: drag, fling, and tap a building to zoom.</summary>
public sealed class SkyFairShowcase : Showcase
{
    public override void Build() => BuilderVisit.Start(State.BuilderFreeLook, BuilderVisit.StoreFinishedWorld);
}
