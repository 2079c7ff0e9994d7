using Engine;
using Modules.General.Abstraction;

public enum PlaybackOrder
{
    Randomly = 0,
    AllInOrder = 1,
}

/// <summary>A catalogue entry with alternative tracks. An empty one is silent.</summary>
public class SoundTrackBunch
{
    public PlaybackOrder Playback;
    public List<string> Tracks = [];

    int lastPlayedIndex = -1;

    public IAudioSourceWrapper? Play() => Play(GetNextTrackIndex());

    public IAudioSourceWrapper? Play(Vector3 position) => Play(GetNextTrackIndex(), position);

    public IAudioSourceWrapper? Play(int index)
    {
        lastPlayedIndex = index;
        return Env.Instance.Sound.Play(GetTrackName(index));
    }

    public IAudioSourceWrapper? Play(int index, Vector3 position)
    {
        lastPlayedIndex = index;
        return Env.Instance.Sound.Play(GetTrackName(index), position);
    }

    public string GetTrackName(int index) => Tracks.Count == 0 ? "" : Tracks[index % Tracks.Count];

    public int GetNextTrackIndex()
    {
        if (Tracks.Count == 0) return -1;
        // Not from the game's random sequence, which a sound must not change.
        return Playback == PlaybackOrder.Randomly ? Random.Shared.Next(Tracks.Count) : (lastPlayedIndex + 1) % Tracks.Count;
    }
}
