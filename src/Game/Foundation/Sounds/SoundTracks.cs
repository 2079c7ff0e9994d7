using Engine;

/// <summary>One sound of the catalogue.</summary>
[Authored]
public sealed class SoundTrackSingle
{
    public string Track = "";

    public string GetTrack() => Track;

    public void Play() => Env.Instance.Sound.Play(Track);

    public void Play(Vector3 position) => Env.Instance.Sound.Play(Track, position);
}

/// <summary>Sounds for one occasion, of which another one plays each time.</summary>
[Authored]
public sealed class SoundTrackBunch
{
    public enum PlaybackOrder { Randomly, AllInOrder }

    public PlaybackOrder Playback;
    public List<string> Tracks = [];

    int last = -1;

    public void Play() => Play(GetNextTrackIndex());

    public void Play(Vector3 position) => Play(GetNextTrackIndex(), position);

    public void Play(int index)
    {
        last = index;
        Env.Instance.Sound.Play(GetTrackName(index));
    }

    public void Play(int index, Vector3 position)
    {
        last = index;
        Env.Instance.Sound.Play(GetTrackName(index), position);
    }

    public string GetTrackName(int index) => Tracks.Count == 0 ? "" : Tracks[index % Tracks.Count];

    public int GetNextTrackIndex() =>
        Tracks.Count == 0 ? 0 : Playback == PlaybackOrder.Randomly ? Chance.Range(0, Tracks.Count) : (last + 1) % Tracks.Count;
}
