using Engine;

namespace Modules.General.InitializationQueue;

/// <summary>The content check of the list of services, whose mistakes would otherwise only show when the game starts.</summary>
sealed class InitializationQueueContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        const string asset = nameof(InitializationQueueConfiguration);
        if (!InitializationQueueConfiguration.DoesInstanceExist) return;
        var listed = new HashSet<Type>();
        foreach (var binding in InitializationQueueConfiguration.Instance.ServiceBindings)
        {
            if (binding.ServiceType is not { } type) Add("There is no such class, or more than one");
            else if (!type.IsDefined(typeof(InitQueueServiceAttribute), inherit: true)) Add("This class is no service of the queue");
            else if (!listed.Add(type)) Add("This service is listed twice");
            else if (binding.serviceTemplate is { } template && !template.Components.Any(type.IsInstanceOfType))
                Add("Its template lacks the service");

            void Add(string problem) => report.Add(asset, $"{problem}: \"{binding.serviceClass}\".", binding.serviceClass);
        }
    }
}
