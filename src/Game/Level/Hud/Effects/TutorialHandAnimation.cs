using Engine;
using Gameplay.Construction;
using static Gameplay.Construction.ConstructionTutorial;
using static Gameplay.GameplayRoomState;

namespace Gameplay;

/// <summary>The animation of the tutorial hand on a level's HUD, with the image that goes with it and the hold caption.</summary>
sealed class TutorialHandAnimation
{
    /// <summary>Canvas units from the window's bottom to a holding fingertip, which is clear of the speed-up sign.</summary>
    const float HoldHeight = 290;

    readonly GameplayRoomUI ui;
    readonly TryCatcher tracer = new(null);

    // Cached, so that a frame doesn't allocate a delegate.
    readonly Action<TryCatcher.TryCatcherFollower> step;

    ConstructionTutorial? shownTutorial;
    SceneObject? tutorialObject;
    float tutorialTimer;

    public TutorialHandAnimation(GameplayRoomUI ui)
    {
        this.ui = ui;
        step = Step;
    }

    /// <summary>Shows, moves or hides the hand. An exception is logged, and the frame goes on.</summary>
    public void Update() => tracer.Init(ui.SceneObject, step);

    void Step(TryCatcher.TryCatcherFollower follower)
    {
        if (ui.Room is not { Controller.IsTutorialReady: true } room) return;
        follower.Set(1);
        var tutorial = room.Controller.CurrentTutorial;
        if (tutorial != null && (tutorial.IsFinished || !IsDue(tutorial.Kind))) tutorial = null;
        follower.Set(2);
        if (shownTutorial != null && shownTutorial != tutorial) Hide();
        if (tutorial == null) return;
        follower.Set(3);
        if (shownTutorial == null) Show(tutorial);
        follower.Set(4);
        Animate(tutorial);
    }

    bool IsDue(TutorialKind kind) => kind switch
    {
        TutorialKind.Place or TutorialKind.Remove or TutorialKind.Draw =>
            ui.CurrentState is State.Building or State.BonusLevel_FallingStaff,
        TutorialKind.Hold => ui.CanSpeedUp,
        _ => true,
    };

    void Show(ConstructionTutorial tutorial)
    {
        shownTutorial = tutorial;
        ui.tutorialHoldText.PlayVisibleAnimation(tutorial.Kind == TutorialKind.Hold ? 1 : 0);
        ui.tutorialHand.SetActive(true);
        if (tutorial.DraggedObject == null) return;
        tutorialObject = EngineObject.Instantiate(tutorial.DraggedObject, ui.canvasTransform);
        tutorialObject.Transform.SiblingIndex = ui.tutorialHandTransform.SiblingIndex;
    }

    void Animate(ConstructionTutorial tutorial)
    {
        tutorialTimer += Time.Delta;
        float t = tutorial.PositionCurve.LastTime is > 0 and var duration ? tutorialTimer % duration : 0;
        // Projected in every frame, because the window may be resized.
        Vector2 origin = ui.WorldToCanvas(tutorial.OriginPoint), target = ui.WorldToCanvas(tutorial.TargetPoint);
        if (tutorial.OriginCard is { } id && ui.blocksScroll.Find(id) is { } card)
            origin = ui.canvasTransform.ToLocal(card.IconImage.Rect.WorldCenter).AsVector2();
        if (tutorial.Kind == TutorialKind.Hold)
        {
            var canvas = ui.canvasTransform.Rect;
            origin = new(canvas.Center.X, canvas.Min.Y + HoldHeight);
            target = origin;
        }
        ui.tutorialHandTransform.LocalPosition = new(Vector2.Lerp(origin, target, tutorial.PositionCurve.Evaluate(t)), 0);
        ui.tutorialHandTransform.LocalScale = new(tutorial.ScalingCurve.Evaluate(t));
        if (tutorialObject == null) return;
        tutorialObject.Transform.LocalPosition = new(Vector2.Lerp(origin, target, tutorial.ObjectPositionCurve.Evaluate(t)), 0);
        float scale = (ui.WorldToCanvas(tutorial.TargetPoint + Vector3.UnitX).X - target.X) / UnitsPerCell;
        tutorialObject.Transform.LocalScale = new(tutorial.ObjectScalingCurve.Evaluate(t) * scale);
    }

    void Hide()
    {
        ui.tutorialHoldText.PlayVisibleAnimation(0);
        ui.tutorialHand.SetActive(false);
        if (tutorialObject != null) EngineObject.Destroy(tutorialObject);
        shownTutorial = null;
        tutorialObject = null;
        tutorialTimer = 0;
    }
}
