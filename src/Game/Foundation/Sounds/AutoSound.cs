using Engine;

/// <summary>A track that plays once after a delay, in real seconds from the component's start.</summary>
public sealed class AutoSound : Component
{
    [Authored] public float delay;
    [Authored] public string trackName = "";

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
