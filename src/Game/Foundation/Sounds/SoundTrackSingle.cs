using Modules.General.Abstraction;

/// <summary>One track of the catalogue. In content files it is simply its name.</summary>
public class SoundTrackSingle
{
    /// <summary>The key of the sound; blank for silence.</summary>
    public string Track = "";

    public static implicit operator SoundTrackSingle(string track) => new() { Track = track };

    public IAudioSourceWrapper? Play() => Env.Instance.Sound.Play(Track);

    public IAudioSourceWrapper? Play(Vector3 position) => Env.Instance.Sound.Play(Track, position);

    public string GetTrack() => Track;
}
