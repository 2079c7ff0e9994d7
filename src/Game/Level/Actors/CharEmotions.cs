using Engine;
using Engine.Animation;
using Faces;
using static Gameplay.Character.TransportController;

namespace Gameplay.Character;

/// <summary>The hero's faces, with their voices: automatic during a ride, and overridden by scenes.</summary>
sealed class CharEmotions(CharController hero)
{
    const float MinMovingEmotionsDuration = 1.3f, FallShake = .2f, FallShakeDuration = 2.4f;

    static readonly int FearKey = Animator.IdOf("Fear");

    readonly FaceController face = hero.face;
    readonly PlayerFaces faces = hero.faces;
    readonly Animator animator = hero.animator;
    FaceState? previousState;
    bool isFaceOverriden;

    static SoundHelper Sound => Env.Instance.Sound;

    /// <summary>Stops the automatic faces, and leaves the current one.</summary>
    public void Suspend() => isFaceOverriden = true;

    public void Resume() => isFaceOverriden = false;

    /// <summary>Shows a face and suspends the automatic ones; null ends the override.</summary>
    public void Override(FaceState? state)
    {
        isFaceOverriden = state != null;
        if (state != null) previousState = face.CurrentFace ?? faces.Idle;
        face.SetState(state ?? previousState);
    }

    /// <summary>Picks the face for the transport's state, unless it is overridden.</summary>
    public void Update(State state, float tension, bool isTransition, bool isLookingIntoAbyss)
    {
        if (isFaceOverriden) return;
        switch (state)
        {
            case State.Idle when isTransition:
                face.SetState(faces.Idle);
                animator.SetNumber(FearKey, 0);
                break;
            case State.Movement:
                UpdateFear(tension);
                break;
            case State.InterStage or State.Win:
                animator.SetNumber(FearKey, 0);
                if (face.SetState(faces.Happy)) Sound.CharHappy.Play(hero.Transform.Position);
                break;
            case State.Fall when isTransition:
                face.SetState(faces.Panic);
                Sound.CharFallDown.Play(hero.Transform.Position);
                GameplayRoom.Current?.Controller?.GameplayCamera.Transform.ShakePosition(new(FallShake), FallShakeDuration);
                break;
            case State.Stop:
                face.SetState(isLookingIntoAbyss ? faces.Abyss : faces.Alarm);
                break;
        }
    }

    /// <summary>Picks the face for the road's tension. Each is kept for a minimum time, so that it doesn't flicker.</summary>
    void UpdateFear(float tension)
    {
        bool isMovingEmotion = face.CurrentFace == faces.Feared || face.CurrentFace == faces.Alarm || face.CurrentFace == faces.Alerted;
        if (isMovingEmotion && face.Timer < MinMovingEmotionsDuration) return;
        if (tension >= hero.config.PreFallTension) Feel(faces.Alarm, 2, Sound.CharScaryBig);
        else if (tension >= hero.config.FearTension) Feel(faces.Feared, 1, Sound.CharDoubts);
        else Feel(faces.Alerted, 0, Sound.CharScarySmall);

        void Feel(FaceState emotion, int fear, SoundTrackBunch sound)
        {
            if (!face.SetState(emotion)) return;
            animator.SetNumber(FearKey, fear);
            sound.Play(hero.Transform.Position);
        }
    }
}
