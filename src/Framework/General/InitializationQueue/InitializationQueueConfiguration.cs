using Engine;
using Modules.General.HelperClasses;

namespace Modules.General.InitializationQueue;

/// <summary>The services that the application starts, each class once. Their attributes decide the start order, not this list.</summary>
public sealed class InitializationQueueConfiguration : ScriptableSingleton<InitializationQueueConfiguration>
{
    [Authored] List<ServiceBinding> serviceBindings = [];

    public IReadOnlyList<ServiceBinding> ServiceBindings => serviceBindings;

    public ServiceBinding? GetBinding(Type serviceClass) => serviceBindings.Find(binding => binding.ServiceType == serviceClass);

    public void AddBinding(Type serviceClass, SceneObject? template = null, SettingsAsset? asset = null)
    {
        var binding = GetBinding(serviceClass);
        if (binding == null)
        {
            binding = new ServiceBinding { serviceClass = serviceClass.FullName! };
            serviceBindings.Add(binding);
        }
        binding.serviceTemplate = template;
        binding.serviceAsset = asset;
    }

    public void RemoveBinding(Type serviceClass) => serviceBindings.RemoveAll(binding => binding.ServiceType == serviceClass);

    public sealed class ServiceBinding
    {
        /// <summary>The class name; with its namespace where the simple name is ambiguous.</summary>
        public string serviceClass = "";

        /// <summary>A template that carries the service as a component, or null.</summary>
        public SceneObject? serviceTemplate;

        /// <summary>An asset that is the service itself, or null.</summary>
        public SettingsAsset? serviceAsset;

        /// <summary>Null if there is no such class.</summary>
        internal Type? ServiceType => TypeRegistry.Find<object>(serviceClass);
    }
}
