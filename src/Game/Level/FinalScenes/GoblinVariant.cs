using Engine;
using Engine.Rendering;
using Faces;

namespace Gameplay.Construction;

/// <summary>A goblin's face set and body material.</summary>
[Authored]
public sealed class GoblinVariant
{
    public GoblinFaces Faces = null!;
    public Material Material = null!;
}
