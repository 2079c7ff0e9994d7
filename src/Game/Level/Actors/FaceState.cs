using Engine;

namespace Faces;

/// <summary>An expression: eyes and mouths that follow each other.</summary>
public sealed class FaceState : SettingsAsset;
