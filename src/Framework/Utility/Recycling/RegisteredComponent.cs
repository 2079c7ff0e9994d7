using Engine;

namespace Modules.General.HelperClasses;

/// <summary>
/// A component that <see cref="RegisteredComponentController"/> lists from its creation to its destruction, under its class and each base
/// class below <see cref="GetRegisteredComponentBaseClassType"/>. Overrides of the two hooks call the base.
/// </summary>
public abstract class RegisteredComponent : Component
{
    bool isRegistered;
    bool isUnregistered;

    public virtual Type GetRegisteredComponentBaseClassType() => typeof(RegisteredComponent);

    protected override void OnCreated()
    {
        if (isRegistered)
        {
            WarnOfHookOrder("");
            return;
        }
        RegisteredComponentController.Register(this);
        isRegistered = true;
        isUnregistered = false;
    }

    /// <summary>Runs a second time when a parked object is destroyed for good.</summary>
    protected override void OnDestroyed()
    {
        if (isRegistered)
        {
            RegisteredComponentController.Unregister(this);
            isRegistered = false;
            isUnregistered = true;
        }
        else if (!isUnregistered)
        {
            WarnOfHookOrder($" isRegistered:{isRegistered} isUnregistered:{isUnregistered}");
        }
    }

    void WarnOfHookOrder(string flags) =>
        CustomDebug.LogWarning($"RegisteredComponent: creation and destruction hooks were not called in order. Object: {Name}{flags}");
}
