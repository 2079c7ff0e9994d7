using Engine.Rendering;

namespace Faces;

/// <summary>A picture of the eyes and one of the mouth, and for how long.</summary>
/// <param name="EyesMaterial">None leaves the eyes to the clip that plays.</param>
/// <param name="MouthMaterial">None leaves the mouth to it too.</param>
/// <param name="Duration">Seconds.</param>
public sealed record FaceFrame(Material? EyesMaterial, Material? MouthMaterial, float Duration);
