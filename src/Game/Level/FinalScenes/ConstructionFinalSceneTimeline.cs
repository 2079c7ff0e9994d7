namespace Gameplay.Construction;

/// <summary>A scene that follows a written sequence.</summary>
public sealed class ConstructionFinalSceneTimeline : ConstructionFinalSceneVariant;
