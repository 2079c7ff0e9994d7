using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>A glow at each connection point of a block, which turns from gold to red as the tension rises.</summary>
public sealed class StrainGlow : Component
{
    /// <summary>A tension below this shows no glow.</summary>
    const float Threshold = .12f;

    /// <summary>The colour is fully red at the inverse of <see cref="Reddening"/>, well before the joint breaks.</summary>
    const float Radius = .62f, MaxAlpha = .85f, Reddening = 1.6f;

    [Authored] List<SpriteRenderer> lights = [];

    ConstructionBlock? block;

    /// <summary>Call it once for each connection point, in their order.</summary>
    public void AddLight(Vector3 position) => lights.Add(Transform.Glow(position, Radius, default));

    protected override void OnStarted() => block = GetComponentInParent<ConstructionBlock>();

    protected override void OnFrame()
    {
        for (int i = 0; i < lights.Count; i++)
        {
            float strain = Math.Clamp((block!.ConnectionPointTensions[i] - Threshold) / (1 - Threshold), 0, 1);
            var color = Palette.Mix(Palette.Gold, Palette.Coat, MathF.Min(strain * Reddening, 1));
            lights[i].Color = color.WithAlpha(MathF.Sqrt(strain) * MaxAlpha);
        }
    }
}
