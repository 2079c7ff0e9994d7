namespace Faces.Timeline;

/// <summary>The faces that a sequence gives to one of its actors.</summary>
public sealed class FaceTrack
{
    /// <summary>The output that stands for the actor.</summary>
    public string Name = "";
    public List<FaceClip> Clips = [];
}

/// <summary>One face, for a while.</summary>
public sealed class FaceClip
{
    /// <summary>Seconds from the start of the sequence.</summary>
    public float At, Length;
    public FaceState Face = null!;

    public void ProcessFrame(float time, object? actor)
    {
        if (time >= At && time < At + Length) (actor as FaceController)?.SetState(Face);
    }
}
