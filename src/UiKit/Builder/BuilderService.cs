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
    public TrophiesService TrophiesService { get; } = new();
    public BuilderDecorEvents DecorEvents { get; } = new();
    public BuilderDecorService DecorService { get; } = new();
    public BuilderUnlockService UnlockService { get; } = new();
    public BuilderMode Mode { get; private set; }

    public void Initialize(IBuilderSettings? settings) => Settings = settings;

    // There is no world to show anything in yet.
    public bool CanUnlock() => false;
    public bool TryShowUnlock() => false;
    public void StartFreeLook(bool keepCameraPosition = false) => HideBuilder();
    public void HideBuilder() => Events.Exit();
}
