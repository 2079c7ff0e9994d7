using Engine;
using Modules.General.InitializationQueue;
using Modules.General.InitializationQueue.Sample;

namespace Showcases;

/// <summary>The initialization queue's sample: three services, added as A, B, C, start in their declared order C, B, A.</summary>
public sealed class QueueSampleShowcase : Showcase
{
    const float LogTop = 150;
    const int LogLines = 6;

    public override void Build()
    {
        var log = new ShowcasePage("Queue sample").AddLog(LogTop, LogLines);
        InitializationQueue.Instance.OnServicePreInit += service => log($"Starting {service.GetType().Name}");
        InitializationQueue.Instance.OnServicePostInit += () => log("It is registered.");
        var template = Template.Make(nameof(ServiceC), static root => root.AddComponent<ServiceC>());
        new SceneObject("Sample").AddComponent<TestInitializationQueue>(sample => sample.serviceCTemplate = template);
    }
}
