using Engine;

namespace Gameplay.Construction;

/// <summary>Something of a scene that acts when it is told to, after some seconds of real time.</summary>
public abstract class ConstructionWorldThing : ConstructionItem
{
    [Authored] public float ActionDelay;

    double? makeActionTime;

    /// <summary>Told once more before its moment, it begins to wait anew.</summary>
    public void MakeAction() => makeActionTime = Time.Real + ActionDelay;

    protected abstract void OnMakeAction();

    protected override void OnFrame()
    {
        if (!(makeActionTime < Time.Real)) return;
        makeActionTime = null;
        OnMakeAction();
    }
}
