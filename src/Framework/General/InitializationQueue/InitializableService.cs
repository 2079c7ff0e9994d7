using Engine;

namespace Modules.General.InitializationQueue;

/// <summary>One entry of the queue.</summary>
sealed class InitializableService
{
    readonly SceneObject? serviceTemplate;
    readonly SettingsAsset? serviceAsset;

    public InitializableService(Type serviceType, SceneObject? serviceTemplate, SettingsAsset? serviceAsset)
    {
        var attribute = InitQueueServiceAttribute.Of(serviceType);
        ServiceType = serviceType;
        Order = attribute.Order;
        BindTo = attribute.BindTo;
        this.serviceTemplate = serviceTemplate;
        this.serviceAsset = serviceAsset;
    }

    public Type ServiceType { get; }
    public int Order { get; }
    public Type? BindTo { get; }

    /// <summary>The service object; null until <see cref="TryCreate"/> has succeeded.</summary>
    public object Registerable { get; private set; } = null!;

    /// <summary>
    /// Creates the service object; a component's scene object survives scene loads. False if the template lacks the component.
    /// </summary>
    public bool TryCreate()
    {
        if (serviceTemplate != null) return TryCreateFromTemplate(serviceTemplate);
        if (serviceAsset != null) Registerable = serviceAsset;
        else if (ServiceType.IsAssignableTo(typeof(Component))) Registerable = CreateComponent();
        else Registerable = Activator.CreateInstance(ServiceType, nonPublic: true)!;
        return true;
    }

    /// <summary>Destroys a service that was created but isn't needed.</summary>
    public void Discard()
    {
        if (Registerable is Component component) EngineObject.Destroy(component.SceneObject);
    }

    bool TryCreateFromTemplate(SceneObject template)
    {
        var instance = EngineObject.Instantiate(template);
        instance.KeepAcrossScenes();
        foreach (var component in instance.Components)
        {
            if (!ServiceType.IsInstanceOfType(component)) continue;
            Registerable = component;
            return true;
        }
        Log.Error($"The template \"{template.Name}\" has no {ServiceType.Name}, so this service is left out.");
        EngineObject.Destroy(instance);
        return false;
    }

    Component CreateComponent()
    {
        var holder = new SceneObject(ServiceType.Name);
        holder.KeepAcrossScenes();
        return holder.AddComponent(ServiceType);
    }
}
