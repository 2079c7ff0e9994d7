using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A step that puts a new trophy on the shelf and waits for its appearance animation.</summary>
public class PlaceNewTrophySequenceStep : BuilderSequenceStepBase
{
    readonly TrophiesService trophiesService = BuilderService.Service!.TrophiesService;
    readonly BuilderEvents gameEventService = Events;
    readonly TrophyRoots trophyRoots;
    readonly string trophyType;
    readonly TrophyAnimator newTrophyAnimator;

    /// <summary>Instantiates the trophy at its earned level, which must have a template. It stays hidden until the step runs.</summary>
    public PlaceNewTrophySequenceStep(TrophyRoots trophyRoots, string trophyType)
    {
        this.trophyRoots = trophyRoots;
        this.trophyType = trophyType;
        var template = trophiesService.GetPrefabTrophy(trophyType, trophiesService.GetLevelTrophy(trophyType))!;
        newTrophyAnimator = EngineObject.Instantiate(template, BuilderController.Instance!.GameRoot).AddComponent<TrophyAnimator>();
        newTrophyAnimator.SceneObject.SetActive(false);
    }

    public override void Run()
    {
        trophiesService.EqualizeLevelTrophy(trophyType);
        PutOnShelf();
        newTrophyAnimator.AppearanceExit += TrophyAnimator_OnAppearanceExit;
        newTrophyAnimator.RunAppearanceToIdle();
        gameEventService.AppearTrophy();
        trophyRoots.PlaySpawnVfx(trophyType);
    }

    /// <summary>Leaves the trophy at rest on the shelf. If the step never ran, its show is offered again on the next visit.</summary>
    public override void Dispose()
    {
        newTrophyAnimator.AppearanceExit -= TrophyAnimator_OnAppearanceExit;
        if (newTrophyAnimator == null || trophyRoots == null) return;           // destroyed with their scene
        PutOnShelf();
        newTrophyAnimator.RunIdle();
    }

    void PutOnShelf()
    {
        newTrophyAnimator.SceneObject.SetActive(true);
        trophyRoots.ReplaceTrophy(trophyType, newTrophyAnimator.SceneObject);
        newTrophyAnimator.Transform.SetLocal(Matrix4x4.Identity);
    }

    void TrophyAnimator_OnAppearanceExit(TrophyAnimator animator)
    {
        animator.AppearanceExit -= TrophyAnimator_OnAppearanceExit;
        FireCompletedEvent();
    }
}
