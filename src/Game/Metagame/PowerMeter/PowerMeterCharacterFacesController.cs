using Engine;
using Engine.Animation;
using Faces;
using Gameplay.Character;

/// <summary>The hero's faces during a strike. Each strike has a clip on this object, whose events call the face setters.</summary>
public sealed class PowerMeterCharacterFacesController : Component
{
    [Authored] public Animator facesAnimations = null!;
    [Authored] public Clip hit1Animation = null!, hit2Animation = null!, hit3Animation = null!;

    FaceController? faceController;
    CharController? characterController;

    public void Init(CharController? characterController, FaceController? faceController)
    {
        this.characterController = characterController;
        this.faceController = faceController;
    }

    public void DeInit() => Init(null, null);

    /// <summary>Plays the clip of strike 1, 2 or 3.</summary>
    public void PlayHit(int strike)
    {
        var clip = strike switch
        {
            1 => hit1Animation,
            2 => hit2Animation,
            3 => hit3Animation,
            _ => null,
        };
        if (clip != null) facesAnimations.Play(clip.Name);
    }

    public void SetHappyFace() => SetFace(characterController?.Faces.Happy);

    public void SetAngryFace() => SetFace(characterController?.Faces.Threatening);

    public void SetIdleFace() => SetFace(characterController?.Faces.Idle);

    void SetFace(FaceState? face)
    {
        if (faceController != null) faceController.SetState(face);
    }
}
