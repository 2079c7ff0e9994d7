using Engine;

namespace Gameplay.Construction;

/// <summary>Something beside the road that does one thing, a while after it is told to.</summary>
public abstract class ConstructionWorldThing : ConstructionItem
{
    /// <summary>Axes on which it stays at 0 in its parent's space, whatever moves it.</summary>
    [Authored] public bool LockPositionX, LockPositionY, LockPositionZ, LockRotationX, LockRotationY, LockRotationZ;

    /// <summary>Real seconds.</summary>
    [Authored] public float ActionDelay;

    double? makeActionTime;

    /// <summary>Told again before it has acted, it acts once, and later.</summary>
    public void MakeAction() => makeActionTime = Time.Real + ActionDelay;

    protected override void OnFrame() => UpdateSelf();

    protected virtual void UpdateSelf()
    {
        Lock();
        if (makeActionTime is not { } due || due >= Time.Real) return;
        makeActionTime = null;
        OnMakeAction();
    }

    protected virtual void OnMakeAction() { }

    void Lock()
    {
        PreventLocalMoving(LockPositionX, LockPositionY, LockPositionZ);
        PreventScale();
        PreventLocalRotation(LockRotationX, LockRotationY, LockRotationZ);
    }
}
