using Engine;

namespace Modules.General.InitializationQueue.Sample;

/// <summary>
/// Starts the three sample services and calls them. It takes over the world's one queue, so it can't stand in the running game: open
/// the showcase "queuesample".
/// </summary>
public sealed class TestInitializationQueue : Component
{
    [Authored] public SceneObject serviceCTemplate = null!;

    protected override void OnCreated() => InitializationQueue.Instance
        .AddService<ServiceA>().AddService<ServiceB>().AddService<ServiceC>(serviceCTemplate)
        .SetOnComplete(UseServices).SetOnError(static (_, _) => CustomDebug.LogError("Initialization queue failed!"))
        .Apply();

    static void UseServices()
    {
        Services.GetService<IServiceA>()?.Test();
        Services.GetService<IServiceB>()?.Test();
        CustomDebug.Log($"Object name from SceneObject based service = {Services.GetService<IServiceC>()?.ObjectName}");
    }
}
