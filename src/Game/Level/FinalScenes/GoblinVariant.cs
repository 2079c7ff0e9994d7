using Engine;
using Engine.Rendering;
using Faces;

namespace Gameplay.Construction;

/// <summary>One of the looks of the goblin.</summary>
[Authored]
public sealed class GoblinVariant
{
    public GoblinFaces Faces = null!;
    public Material Material = null!;
}
