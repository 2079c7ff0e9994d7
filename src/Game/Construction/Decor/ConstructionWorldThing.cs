using Engine;

namespace Gameplay.Construction;

/// <summary>A decor object that performs one action, after a delay. Subclasses supply the action.</summary>
public class ConstructionWorldThing : ConstructionItem
{
    /// <summary>The axes on which its local position and rotation are held at 0.</summary>
    [Authored] public bool LockPositionX, LockPositionY, LockPositionZ, LockRotationX, LockRotationY, LockRotationZ;

    /// <summary>The delay between <see cref="MakeAction"/> and the action, in real seconds.</summary>
    [Authored] public float ActionDelay;

    double? makeActionTime;

    /// <summary>Schedules the action. A second call before it has run only postpones it.</summary>
    public void MakeAction() => makeActionTime = Time.Real + ActionDelay;

    protected override void OnFrame() => UpdateSelf();

    protected virtual void UpdateSelf()
    {
        ApplyLocks();
        if (makeActionTime is not { } due || due >= Time.Real) return;
        makeActionTime = null;
        OnMakeAction();
    }

    protected virtual void OnMakeAction() { }

    void ApplyLocks()
    {
        PreventLocalMoving(LockPositionX, LockPositionY, LockPositionZ);
        PreventScale();
        PreventLocalRotation(LockRotationX, LockRotationY, LockRotationZ);
    }
}
