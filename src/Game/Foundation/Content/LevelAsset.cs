using Engine;
using Engine.Rendering;

/// <summary>On the root of a level. What is set here takes the place of its chain's own looks.</summary>
public class LevelAsset : ContentAsset
{
    [Authored] public Material? SkyboxMaterial;
    [Authored] public SceneObject? ForcedWaterSplash;
    [Authored] public Material? SpecialMaterialForLobbyBg;
    [Authored] public Material? SpecialMaterialForLobbySky;

    /// <summary>A scene editor's hook for opening the level that <see cref="TemplatesAutoeditor"/> names. Empty in the game.</summary>
    public static void CheckForcedLevel() { }
}

public sealed class CommonLevelAsset : LevelAsset;
