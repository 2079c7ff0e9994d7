using Engine;
using Modules.General.HelperClasses;

namespace Modules.General.InitializationQueue;

/// <summary>
/// Lists the services that the application starts. Their classes say in which order, so the place in the list means
/// nothing. Each class stands here once.
/// </summary>
public sealed class InitializationQueueConfiguration : ScriptableSingleton<InitializationQueueConfiguration>
{
    [Authored] List<ServiceBinding> serviceBindings = [];

    public IReadOnlyList<ServiceBinding> ServiceBindings => serviceBindings;

    public ServiceBinding? GetBinding(Type serviceClass) => serviceBindings.Find(binding => binding.ServiceType == serviceClass);

    public void AddBinding(Type serviceClass, SceneObject? template = null, SettingsAsset? asset = null)
    {
        var binding = GetBinding(serviceClass);
        if (binding == null) serviceBindings.Add(binding = new ServiceBinding { serviceClass = serviceClass.FullName! });
        binding.serviceTemplate = template;
        binding.serviceAsset = asset;
    }

    public void RemoveBinding(Type serviceClass) => serviceBindings.RemoveAll(binding => binding.ServiceType == serviceClass);

    public sealed class ServiceBinding
    {
        /// <summary>The name of the class; with its namespace where the simple name isn't clear.</summary>
        public string serviceClass = "";

        /// <summary>Carries the service as a component.</summary>
        public SceneObject? serviceTemplate;

        /// <summary>Is the service itself.</summary>
        public SettingsAsset? serviceAsset;

        /// <summary>Null if there is no such class.</summary>
        internal Type? ServiceType => TypeRegistry.Find<object>(serviceClass);
    }
}
