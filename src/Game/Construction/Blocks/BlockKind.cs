using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>
/// An entry of the block catalogue. Blocks are never rotated at rest, so each direction is a kind of its own. Its cells are
/// offsets from the one that it is placed on; riders go from the first to the last.
/// </summary>
public sealed record BlockKind(string Id, TypeOfBlock Type, float Mass, params Cell[] Cells)
{
    const float PlankMass = .5f, RodMass = .05f;

    /// <summary>The air that a balloon drags along. It has no weight, but too much lift takes a moment to bow the road.</summary>
    const float BalloonMass = 3.5f;

    static readonly Cell origin = new(0, 0);

    public static readonly IReadOnlyList<BlockKind> All =
    [
        // Roads
        new("plank", TypeOfBlock.Road, PlankMass, origin, new(1, 0)),
        new("ramp-up", TypeOfBlock.Road, PlankMass, origin, new(2, 1)),
        new("ramp-down", TypeOfBlock.Road, PlankMass, origin, new(2, -1)),

        // Rods: light, not to be walked on
        new("rod", TypeOfBlock.Connection, RodMass, origin, new(1, 0)),
        new("post", TypeOfBlock.Connection, RodMass, origin, new(0, 1)),
        new("brace-up", TypeOfBlock.Connection, RodMass, origin, new(1, 1)),
        new("brace-down", TypeOfBlock.Connection, RodMass, origin, new(1, -1)),
        new("long-rod", TypeOfBlock.Connection, RodMass, origin, new(2, 0)),
        new("long-brace-up", TypeOfBlock.Connection, RodMass, origin, new(2, 1)),
        new("long-brace-down", TypeOfBlock.Connection, RodMass, origin, new(2, -1)),

        // Helpers that hang on a joint
        new("balloon", TypeOfBlock.Balloon, BalloonMass, origin),
        new("weight", TypeOfBlock.Weight, 2, origin),

        // What only a level's designer places
        new("bolt", TypeOfBlock.FixedConnection, 1, origin),
        new("steel-plank", TypeOfBlock.FixedRoad, 1, origin, new(1, 0)),
        new("portal", TypeOfBlock.Portal, 1, origin),

        // Girders: the designer's rods of iron. They move with the bridge, and nothing can be hung on their ends.
        new("girder", TypeOfBlock.StaticConnection, RodMass, origin, new(1, 0)),
        new("girder-post", TypeOfBlock.StaticConnection, RodMass, origin, new(0, 1)),
        new("girder-up", TypeOfBlock.StaticConnection, RodMass, origin, new(1, 1)),
        new("girder-down", TypeOfBlock.StaticConnection, RodMass, origin, new(1, -1)),
        new("long-girder", TypeOfBlock.StaticConnection, RodMass, origin, new(2, 0)),
        new("long-girder-up", TypeOfBlock.StaticConnection, RodMass, origin, new(2, 1)),
        new("long-girder-down", TypeOfBlock.StaticConnection, RodMass, origin, new(2, -1)),
    ];

    public static BlockKind? Find(string id) => All.FirstOrDefault(kind => kind.Id == id);

    /// <summary>The asset path of its template.</summary>
    public string AssetPath => $"Blocks/{Id}";

    public bool CanBeWalked => Type is TypeOfBlock.Road or TypeOfBlock.FixedRoad or TypeOfBlock.Portal;

    /// <summary>Whether only a level's designer can place it.</summary>
    public bool IsForDesigners => IsAnchor || Type == TypeOfBlock.StaticConnection;

    /// <summary>Whether it stays kinematic during a ride.</summary>
    public bool IsAnchor => Type is TypeOfBlock.FixedConnection or TypeOfBlock.FixedRoad or TypeOfBlock.Portal;

    public bool IsRamp => Type == TypeOfBlock.Road && Cells[^1].Y != 0;

    /// <summary>Whether it is a balloon or a weight.</summary>
    public bool IsAttachment => Type is TypeOfBlock.Balloon or TypeOfBlock.Weight;

    /// <summary>The centre of what the pointer grabs: the balloon or weight, rather than the joint that it hangs on.</summary>
    public Vector2 Grip => Type switch
    {
        TypeOfBlock.Balloon => new(0, .7f),
        TypeOfBlock.Weight => new(0, -.5f),
        _ => new Vector2(Cells[^1].X, Cells[^1].Y) / 2,
    };

    public override string ToString() => Id;
}
