using Engine;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;

/// <summary>What a level of a story adds: things to collect, a cartoon and an end of its own.</summary>
public sealed class StoryItemAsset : ContentAsset
{
    [Authored] ConstructionFinalSceneVariant? finalAnimation;

    /// <summary>Called when the opening cartoon is over.</summary>
    public Action? CartoonFinishedCallback { get; set; }

    public ConstructionFinalSceneVariant? FinalAnimation => finalAnimation;

    public bool HasCartoon => false;

    public void Instantiate(GameplaySession session, ConstructionController constructionController) { }

    public void OnCharacterInit(CharController character, TransportController transport, SceneObject? waterPrefabVfx) { }

    public void OnBeforeSublevel() { }

    public void OnCharacterStartsMovement() { }

    public void OnSublevelFinished(Transform cameraTransform, Transform transportTransform, CharController character) { }

    public void OnCharacterDespawn() { }
}
