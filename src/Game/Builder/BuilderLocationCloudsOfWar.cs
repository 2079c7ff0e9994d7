using Engine;
using Engine.Rendering;

/// <summary>Fog that thins out while another object is switched on, and returns when that is switched off. It needs no events.</summary>
public sealed class BuilderLocationCloudsOfWar : Component
{
    [Authored] public SceneObject ListeningGObject = null!;
    [Authored] public Transform CloudsRoot = null!;

    /// <summary>Particles a second, with the fog on and off.</summary>
    [Authored] public float RateOverTimeForON = 10, RateOverTimeForOFF;

    /// <summary>In seconds.</summary>
    [Authored] public float StartLifetimeForON = 10, StartLifetimeForOFF = 3;

    List<Particles> clouds = [];

    /// <summary>Whether the fog was last switched on; null before the first update.</summary>
    bool? prevState;

    public void ReadChildren()
    {
        if (clouds.Count == 0) clouds = CloudsRoot.GetComponentsInChildren<Particles>();
    }

    public void UpdateForStage()
    {
        bool isFoggy = !ListeningGObject.ActiveSelf;
        if (prevState == isFoggy) return;
        prevState = isFoggy;
        foreach (var cloud in clouds)
        {
            cloud.Rate = isFoggy ? RateOverTimeForON : RateOverTimeForOFF;
            cloud.Lifetime = isFoggy ? StartLifetimeForON : StartLifetimeForOFF;
        }
    }

    protected override void OnEnabled()
    {
        ReadChildren();
        UpdateForStage();
    }

    protected override void OnStarted() => ReadChildren();

    protected override void OnFrame() => UpdateForStage();
}
