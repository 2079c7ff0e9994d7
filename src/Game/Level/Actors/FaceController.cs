using Engine;

namespace Faces;

/// <summary>Plays the painted face of a character.</summary>
public sealed class FaceController : Component
{
    public FaceState? CurrentFace { get; private set; }

    /// <summary>Seconds that the current face has been shown.</summary>
    public float Timer { get; private set; }

    /// <summary>False if it is the current face already.</summary>
    public bool SetState(FaceState? state)
    {
        if (state == CurrentFace) return false;
        (CurrentFace, Timer) = (state, 0);
        return true;
    }
}
