namespace Faces.Timeline;

/// <summary>The face clips of one actor in a sequence.</summary>
public sealed class FaceTrack
{
    /// <summary>The name of the output that the actor is bound to.</summary>
    public string Name = "";
    public List<FaceClip> Clips = [];
}

/// <summary>A face that is shown for a span of a sequence.</summary>
public sealed class FaceClip
{
    /// <summary>Seconds from the start of the sequence.</summary>
    public float At, Length;

    /// <summary>The template of the behaviour that each play gets a copy of.</summary>
    public FaceBehaviour face = new();

    public bool IsActiveAt(float time) => time >= At && time < At + Length;

    public FaceBehaviour CreatePlayable() => new() { state = face.state };
}

/// <summary>What a playing <see cref="FaceClip"/> does in each of its frames.</summary>
public sealed class FaceBehaviour
{
    public FaceState? state;

    /// <param name="playerData">What the track is bound to; anything but a <see cref="FaceController"/> is left alone.</param>
    public void ProcessFrame(object? playerData) => (playerData as FaceController)?.SetState(state);
}
