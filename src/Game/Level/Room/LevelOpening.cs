using Faces;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>The scripted moments at the start of particular levels.</summary>
sealed class LevelOpening(GameplayRoomController room, LevelAsset level)
{
    const string FirstLevel = "tutorial_chain_lvl_01", FirstBossLevel = "tutorial_chain_lvl_05";

    // In seconds.
    const float RoarDuration = 2.5f, InLoveDelay = .5f, InLoveDuration = 1.5f;

    /// <summary>Announces a boss level; the first boss also roars.</summary>
    public void TryToStartGoblinRoar(string finalScene)
    {
        if (finalScene == ConstructionFinalScene.FORCED_SCENE_TYPE_PRINCESS)
        {
            room.Room!.UI!.PlayBossLevelAnnouncer();
            return;
        }
        if (level.Info.AssetID != FirstBossLevel) return;
        room.Room!.UI!.PlayBossLevelAnnouncer();
        var goblin = level.GetComponentInChildren<ConstructionFinalSceneTimeline>();
        if (goblin?.GetComponentInChildren<FaceController>() is not { } face) return;
        face.SetState(room.goblinRoar);
        Env.Instance.Sound.GoblinPrincessStart.Play();
        TimerComponent.Create(room.SceneObject, RoarDuration, () => face.SetState(room.goblinDefault));
    }

    /// <summary>At the very first gap, the hero falls in love.</summary>
    public void OnFirstLevelStarted(int sublevel)
    {
        if (level.Info.AssetID != FirstLevel || sublevel != 1) return;
        var hero = room.CharController!;
        if (hero.GetComponentInChildren<FaceController>() is not { } face) return;
        TimerComponent.Create(room.SceneObject, InLoveDelay, () =>
        {
            if (face != null && face.Enabled) face.SetState(hero.Faces?.InLove);
            Env.Instance.Sound.CharHappyBubbleStart.Play();
            TimerComponent.Create(room.SceneObject, InLoveDuration, () =>
            {
                if (face != null) face.SetState(hero.Faces?.Idle);
            });
        });
    }
}
