using Engine;
using Engine.Interface;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.Construction.ConstructionTutorial;
using static Gameplay.GameplayRoomState;

/// <summary>The hand that shows what to do.</summary>
public sealed partial class GameplayRoomUI
{
    /// <summary>Canvas units from the window's bottom below which a hand that holds would cover the sign for it.</summary>
    const float LowestHold = 290;

    [Authored] public TutorialHoldText tutorialHoldText = null!;
    [Authored] public SceneObject tutorialHand = null!;
    [Authored] public RectTransform tutorialHandTransform = null!;

    readonly TryCatcher tracer = new(null);
    Action<TryCatcher.TryCatcherFollower>? tutorialStep;
    ConstructionTutorial? shownTutorial;
    SceneObject? tutorialObject;
    float tutorialTimer;
    int lastTutorialStage = -1;

    void UpdateTutorial() => tracer.Init(SceneObject, tutorialStep ??= UpdateTutorial);

    void UpdateTutorial(TryCatcher.TryCatcherFollower follower)
    {
        if (Room?.Controller is not { IsTutorialReady: true } controller) return;
        follower.Set(1);
        int stage = gameSession!.Sublevel;
        var tutorial = controller.CurrentTutorial;
        bool isTime = tutorial != null && IsTimeFor(tutorial.Kind);
        if (isTime && stage != lastTutorialStage) (lastTutorialStage, tutorial!.IsFinished) = (stage, false);
        if (shownTutorial != null && (shownTutorial != tutorial || !isTime || tutorial.IsFinished))
        {
            follower.Set(2);
            EndTutorial();
        }
        if (!isTime || tutorial!.IsFinished) return;
        follower.Set(3);
        if (shownTutorial == null) BeginTutorial(tutorial);
        follower.Set(4);
        ShowTutorial(tutorial);
    }

    bool IsTimeFor(TutorialKind kind) => kind switch
    {
        TutorialKind.Place or TutorialKind.Remove or TutorialKind.Draw => CurrentState is State.Building or State.BonusLevel_FallingStaff,
        TutorialKind.Hold => CanSpeedUp,
        _ => true,
    };

    void BeginTutorial(ConstructionTutorial tutorial)
    {
        shownTutorial = tutorial;
        tutorialHoldText.PlayVisibleAnimation(tutorial.Kind == TutorialKind.Hold ? 1 : 0);
        tutorialHand.SetActive(true);
        if (tutorial.DraggedObject == null) return;
        tutorialObject = Instantiate(tutorial.DraggedObject, canvasTransform);
        tutorialObject.Transform.SiblingIndex = tutorialHandTransform.SiblingIndex;
    }

    void ShowTutorial(ConstructionTutorial tutorial)
    {
        tutorialTimer += Time.Delta;
        float t = tutorial.PositionCurve.LastTime is > 0 and var duration ? tutorialTimer % duration : 0;
        // The window may change under the hand.
        Vector2 origin = OnCanvas(tutorial.OriginPoint), target = OnCanvas(tutorial.TargetPoint);
        if (tutorial.OriginCard is { } id && blocksScroll.Find(id) is { } card)
            origin = canvasTransform.ToLocal(card.IconImage.Rect.WorldCenter).AsVector2();
        if (tutorial.Kind == TutorialKind.Hold)
        {
            origin.Y = MathF.Max(origin.Y, canvasTransform.Rect.Min.Y + LowestHold);
            target = origin;
        }
        tutorialHandTransform.LocalPosition = new(Vector2.Lerp(origin, target, tutorial.PositionCurve.Evaluate(t)), 0);
        tutorialHandTransform.LocalScale = new(tutorial.ScalingCurve.Evaluate(t));
        if (tutorialObject == null) return;
        tutorialObject.Transform.LocalPosition = new(Vector2.Lerp(origin, target, tutorial.ObjectPositionCurve.Evaluate(t)), 0);
        float size = (OnCanvas(tutorial.TargetPoint + Vector3.UnitX).X - target.X) / UnitsPerCell;
        tutorialObject.Transform.LocalScale = new(tutorial.ObjectScalingCurve.Evaluate(t) * size);
    }

    void EndTutorial()
    {
        tutorialHoldText.PlayVisibleAnimation(0);
        tutorialHand.SetActive(false);
        if (tutorialObject != null) Destroy(tutorialObject);
        shownTutorial = null;
        tutorialObject = null;
        tutorialTimer = 0;
    }

    /// <summary>The player has done what a hint of this kind asks for.</summary>
    void FinishTutorial(TutorialKind kind)
    {
        if (Room?.Controller?.CurrentTutorial is { } tutorial && tutorial.Kind == kind) tutorial.IsFinished = true;
    }

    /// <summary>Where a point of the world is seen on the main canvas.</summary>
    Vector2 OnCanvas(Vector3 place)
    {
        var screen = Controller.GameplayCamera.WorldToScreen(place);
        return Picking.TryGetLocal(canvasTransform, new(screen.X, screen.Y), out var point) ? point : default;
    }
}
