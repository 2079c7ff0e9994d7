/*
 * Runs a loop of rest and act on the hero's animator and face. Enabling it takes over from
 * CharController, triggers the idle and calls Rest, which draws a random delay. Once that has
 * passed, OnFrame starts a random act and registers Rest with the animation events, so that the
 * act's event begins the next wait. In between, isAnimationInProgress holds OnFrame back.
 */
using Engine;
using Engine.Animation;
using Engine.Physics;
using Faces;
using Modules.UiKit;

namespace Gameplay.Character;

/// <summary>The hero's behaviour in the lobby, where he now and then blows the player a kiss. It is disabled in levels.</summary>
public sealed class MetaCharController : Component, ICheckedInTemplate
{
    const string Layer = "Metagame", IdleTrigger = "MetaNew";

    static readonly int MetaIdleAnimationKey = Animator.IdOf(IdleTrigger);

    [Authored] public FaceController facesController = null!;
    [Authored] public PlayerFaces faces = null!;
    [Authored] public Animator animator = null!;
    [Authored] public AnimationEventsListener animatorEvents = null!;
    [Authored] public List<string> randomAnimationTriggers = ["LobbyKiss"];

    // Seconds from one act to the next.
    [Authored] public float minimumRandomAnimationDelay = 3, maximumRandomAnimationDelay = 12;

    double lastAnimationEndTime;
    float currentRandomAnimationDelay;
    bool isAnimationInProgress;

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        // OnFrame picks from this list by index, so an empty one would fail there.
        if (randomAnimationTriggers.Count == 0) report(nameof(randomAnimationTriggers), "It needs at least one act.");
        // The idle trigger is appended because OnEnabled fires it, although it is not among the
        // default acts.
        foreach (string trigger in randomAnimationTriggers.Append(IdleTrigger).Except(animator.Triggers))
            report(nameof(animator), $"It has no trigger \"{trigger}\".");
    }

    protected override void OnEnabled()
    {
        // In a skin both components drive the same animator and face, so they must not run
        // together.
        if (GetComponent<CharController>() is { } player) player.Enabled = false;
        // Also when the lobby is shown again: hiding it has reset the animator, and an act that it cut short never ends.
        animator.SetTrigger(MetaIdleAnimationKey);
        Rest();
    }

    protected override void OnStarted()
    {
        foreach (var body in SceneObject.GetComponentsInChildren<Body>(includeInactive: true)) body.Kinematic = true;
        foreach (var part in GetComponentsInChildren<Transform>()) part.SceneObject.Layer = Layers.Find(Layer);
    }

    protected override void OnFrame()
    {
        if (isAnimationInProgress || Time.Game - lastAnimationEndTime < currentRandomAnimationDelay) return;
        isAnimationInProgress = true;
        string act = randomAnimationTriggers[GameRandom.Range(0, randomAnimationTriggers.Count)];
        animator.SetTrigger(act);
        facesController.SetState(faces.Kiss);
        Env.Instance.Sound.CharLobbyKiss.Play();
        if (Env.Instance.Rooms.CurrentRoom?.RoomController is MetagameRoomController lobby)
        {
            lobby.ItemAnimator?.SetTrigger(act);
            lobby.EnableKissParticle();
        }
        animatorEvents.AddListener(Rest);
    }

    void Rest()
    {
        facesController.SetState(faces.MetaIdle);
        isAnimationInProgress = false;
        // The delay counts from the end of an act, not from its start: one that ends at 20 with a
        // delay of 5 is followed by the next at 25.
        lastAnimationEndTime = Time.Game;
        currentRandomAnimationDelay = GameRandom.Range(minimumRandomAnimationDelay, maximumRandomAnimationDelay);
    }
}
