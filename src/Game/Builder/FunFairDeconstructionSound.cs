using Engine;

/// <summary>Plays a track once, when its object first becomes active: the noise of a building site being cleared.</summary>
public sealed class FunFairDeconstructionSound : Component
{
    /// <summary>A blank name plays nothing.</summary>
    [Authored] public string AudioTrack = "";

    protected override void OnStarted() => Env.Instance.Sound.Play(AudioTrack);
}
