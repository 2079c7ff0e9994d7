using Engine;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>The feedback for pressing Go on an incomplete road, which shows where the road ends.</summary>
sealed class RoadGapHint(GameplayRoomController room, ConstructionStage stage)
{
    /// <summary>Runs a highlight along the incomplete road, and then marks the unconnected points.</summary>
    public void MakeInconstedWaves()
    {
        var highlight = Env.Instance.Config.Usefulls?.GetBehaviour<WandySpline>();
        if (highlight == null) Mark();
        else highlight.Create(room.Transform, stage.BrokenPathWorldPoints, stage.InTeleport, incompleted: true, Mark);

        void Mark()
        {
            if (room == null) return;
            Env.Instance.Sound.CharDoubts.Play();
            foreach (var arrows in stage.GetComponentsInChildren<RoadArrows>()) arrows.MakeWaves(room.unconnectedPointsFX);
            MarkEnd(stage.UnconnectedStartPoints, stage.GroundLeft.InitialWorldGridMovePoints[^1]);
            MarkEnd(stage.UnconnectedEndPoints, stage.GroundRight.InitialWorldGridMovePoints[0]);
        }
    }

    void MarkEnd(HashSet<Cell> unconnected, Cell edge)
    {
        if (unconnected.Count != 1 || !unconnected.Contains(edge)) return;
        var position = new Vector3(room.Construction!.Grid.GridToWorld(edge) + new Vector2(0, .5f), 0);
        SpawnUnconnectedPointsFX(position);
        stage.WaveSource?.CreateWave(position, 1);
    }

    void SpawnUnconnectedPointsFX(Vector3 point)
    {
        const float towardsCamera = 2, scale = 2, lifetime = 2;
        if (room.unconnectedPointsFX == null) return;
        var effect = EngineObject.Instantiate(room.unconnectedPointsFX, room.Transform);
        effect.Transform.LocalPosition = point - new Vector3(0, 0, towardsCamera);
        effect.Transform.LocalScale = new(scale);
        effect.SceneObject.SetActive(true);
        effect.Play();
        TimerComponent.Create(room.SceneObject, lifetime, () => EngineObject.Destroy(effect.SceneObject));
    }
}
