using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>A light at each joint of a block that works hard, from gold to red.</summary>
public sealed class StrainGlow : Component
{
    /// <summary>Strain below this is nothing to worry about.</summary>
    const float Quiet = .12f;

    [Authored] List<SpriteRenderer> lights = [];

    ConstructionBlock? block;

    /// <summary>One for each connection point.</summary>
    public void AddLight(Vector3 place) => lights.Add(Transform.Glow(place, .62f, default));

    protected override void OnStarted() => block = GetComponentInParent<ConstructionBlock>();

    protected override void OnFrame()
    {
        for (int i = 0; i < lights.Count; i++)
        {
            float strain = Math.Clamp((block!.ConnectionPointTensions[i] - Quiet) / (1 - Quiet), 0, 1);
            lights[i].Color = Palette.Mix(Palette.Gold, Palette.Coat, MathF.Min(strain * 1.6f, 1)).WithAlpha(MathF.Sqrt(strain) * .85f);
        }
    }
}
