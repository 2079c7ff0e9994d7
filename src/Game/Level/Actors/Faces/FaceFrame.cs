using Engine.Rendering;

namespace Faces;

/// <summary>One frame of an expression. If either material is null, the playing clip controls the face.</summary>
/// <param name="EyesMaterial">The eyes, or null.</param>
/// <param name="MouthMaterial">The mouth, or null.</param>
/// <param name="Duration">Seconds.</param>
public sealed record FaceFrame(Material? EyesMaterial, Material? MouthMaterial, float Duration);
