using Engine;
using Modules.General;
using Modules.General.InitializationQueue;

namespace Modules.UiKit.Builder;

/// <inheritdoc cref="IBuilderService"/>
[InitQueueService(999, typeof(IBuilderService))]
public class BuilderService : Component, IBuilderService
{
    public static IBuilderService? Service => Services.GetService<IBuilderService>();

    public IBuilderSettings? Settings { get; private set; }
    public BuilderEvents Events { get; } = new();
    public BuilderDecorEvents DecorEvents { get; } = new();
    public BuilderMode Mode { get; private set; }

    public void Initialize(IBuilderSettings? settings) => Settings = settings;

    public bool TryShowUnlock() => false;

    public void StartFreeLook(bool keepCameraPosition = false) => Events.Exit();
}
