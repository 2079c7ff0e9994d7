using Engine;

/// <summary>Plays a track once, some time after its object has appeared. A game that stands still doesn't hold it.</summary>
public sealed class AutoSound : Component
{
    [Authored] float delay;
    [Authored] string trackName = "";

    double playTime;

    protected override void OnStarted()
    {
        if (string.IsNullOrWhiteSpace(trackName)) Destroy(this);
        playTime = Time.Real + delay;
    }

    protected override void OnFrame()
    {
        if (Time.Real <= playTime) return;
        Env.Instance.Sound.Play(trackName);
        Destroy(this);
    }
}
