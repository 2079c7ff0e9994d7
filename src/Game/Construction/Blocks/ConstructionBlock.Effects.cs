using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>What is heard and seen when a block comes, goes or falls into the water.</summary>
public partial class ConstructionBlock
{
    const float CreationWavePower = 1, DestroyingWavePower = -1;

    /// <summary>The hero makes a splash of size 1, and should be seen between all that falls with him.</summary>
    const float SplashSize = .45f;

    [Authored] public SceneObject? DestroyingFX, PlacingFX, WoodChipsFX;

    /// <summary>Chips at the block itself: of blocks that the player can move, and of the others.</summary>
    [Authored] public List<SceneObject> WoodenPartFXs = [], MetallicPartFXs = [];

    bool? userCanMoveCached;
    bool hasHitWater;

    public void MakePlacingFX()
    {
        foreach (var point in LocalToWorldPoints(Grid, ConnectionPoints))
            ConstructionUtils.SpawnFX(PlacingFX, SceneObject.Layer, new(point, 0), .125f, 1.5f);
        if (BlockType == TypeOfBlock.Balloon) Env.Instance.Sound.BallsSetup.Play(Transform.Position);
        else Env.Instance.Sound.PartIn.Play(Transform.Position);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        CreateCreationWave();
    }

    public void SpawnDestroyingFX()
    {
        var place = Transform.Position + visualRootOffset;
        ConstructionUtils.SpawnFX(DestroyingFX, SceneObject.Layer, place, 1, 2);
        if (BlockType == TypeOfBlock.Balloon) Env.Instance.Sound.Balls.Play(Transform.Position);
        else Env.Instance.Sound.PartOut.Play(place);
        CreateDestroyingWave();
    }

    protected virtual void CreateCreationWave() => Stage!.WaveSource!.CreateWave(VisualRoot.Position, CreationWavePower);

    protected virtual void CreateDestroyingWave() => Stage!.WaveSource!.CreateWave(VisualRoot.Position, DestroyingWavePower);

    /// <summary>Blocks that the player can move look different from the others.</summary>
    void UpdateMaterials()
    {
        if (userCanMoveCached == UserCanMove) return;
        userCanMoveCached = UserCanMove;
        foreach (var switcher in GetComponentsInChildren<MaterialsSwitcher>())
            switcher.SetSet(UserCanMove ? MaterialsSwitcher.SetID.Set1 : MaterialsSwitcher.SetID.Set2);
        materialInstances = null;
        if (InDragging) LightUp(true);
    }

    void HitWater(Collider water)
    {
        hasHitWater = true;
        if (!Env.Instance.Overrides.IngameParticlesEnabled) return;
        Env.Instance.Sound.CharWaterHit.Play(Transform.Position);
        ConstructionUtils.SpawnFX(HostRoom.WaterSplash, SceneObject.Layer,
            water.ClosestPoint(Transform.Position), SplashSize, 3);
    }
}
