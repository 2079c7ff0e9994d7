using Engine;

namespace Modules.General.InitializationQueue;

/// <summary>One entry of the queue.</summary>
sealed class InitializableService
{
    readonly SceneObject? serviceTemplate;
    readonly SettingsAsset? serviceAsset;

    public InitializableService(Type serviceType, SceneObject? serviceTemplate, SettingsAsset? serviceAsset)
    {
        var place = InitQueueServiceAttribute.Of(serviceType);
        ServiceType = serviceType;
        Order = place.Order;
        BindTo = place.BindTo;
        this.serviceTemplate = serviceTemplate;
        this.serviceAsset = serviceAsset;
    }

    public Type ServiceType { get; }
    public int Order { get; }
    public Type? BindTo { get; }

    /// <summary>The service, once it was made.</summary>
    public object Registerable { get; private set; } = null!;

    /// <summary>Makes the service object; a component gets a scene object that outlives scenes. False if there is none to be had.</summary>
    public bool Make()
    {
        if (serviceTemplate != null) return MakeFromTemplate(serviceTemplate);
        if (serviceAsset != null) Registerable = serviceAsset;
        else if (ServiceType.IsAssignableTo(typeof(Component))) Registerable = MakeComponent();
        else Registerable = Activator.CreateInstance(ServiceType, nonPublic: true)!;
        return true;
    }

    /// <summary>Destroys a service that was made but isn't needed.</summary>
    public void Discard()
    {
        if (Registerable is Component part) EngineObject.Destroy(part.SceneObject);
    }

    bool MakeFromTemplate(SceneObject template)
    {
        var copy = EngineObject.Instantiate(template);
        copy.KeepAcrossScenes();
        foreach (var part in copy.Components)
        {
            if (!ServiceType.IsInstanceOfType(part)) continue;
            Registerable = part;
            return true;
        }
        Log.Error($"The template \"{template.Name}\" has no {ServiceType.Name}, so this service is left out.");
        EngineObject.Destroy(copy);
        return false;
    }

    Component MakeComponent()
    {
        var holder = new SceneObject(ServiceType.Name);
        holder.KeepAcrossScenes();
        return holder.AddComponent(ServiceType);
    }
}
