using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Base class of the builder's components, which talk to each other only through the service and its two event hubs.</summary>
public abstract class BuilderComponent : Component
{
    protected static IBuilderService Service => BuilderService.Service!;

    // Cached, so that a component can still unsubscribe when the service is destroyed before it.
    protected BuilderEvents Events => field ??= Service.Events;
    protected BuilderDecorEvents DecorEvents => field ??= Service.DecorEvents;
}
