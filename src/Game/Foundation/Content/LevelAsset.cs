using Engine;
using Engine.Rendering;

/// <summary>On the root of a level. What is set here takes the place of its chain's own looks.</summary>
public class LevelAsset : ContentAsset
{
    [Authored] public Material? SkyboxMaterial;
    [Authored] public SceneObject? ForcedWaterSplash;
    [Authored] public Material? SpecialMaterialForLobbyBg;
    [Authored] public Material? SpecialMaterialForLobbySky;
}

public sealed class CommonLevelAsset : LevelAsset;
