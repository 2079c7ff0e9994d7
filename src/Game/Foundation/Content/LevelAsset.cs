using Engine;
using Engine.Rendering;

/// <summary>The root component of a level. Its fields, where set, override the chain's visual config.</summary>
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
