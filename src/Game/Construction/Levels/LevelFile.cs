namespace Gameplay.Construction;

/// <summary>
/// A level as its designer writes it: a walk over several grounds, with a gap to bridge between each two. Besides what the
/// player sees it lists the solutions, and a mistake that most players make first, so that tests can play it.
/// </summary>
public sealed class LevelFile
{
    /// <summary>The folder of the level files, below "content".</summary>
    public const string Folder = "levels";

    public string Name = "", Teaches = "", Theme = "";

    /// <summary>Replaces the sky of the level's chain, unless null.</summary>
    public LevelSky? Sky;

    /// <summary>Replaces the splash of the level's chain, unless null.</summary>
    public LevelSplash? Splash;

    /// <summary>The scene that the level ends with, whatever the table of chains says. Null leaves it to the table.</summary>
    public LevelEnding? Ending;

    /// <summary>The random seed of the scenery.</summary>
    public int Scenery;

    /// <summary>The polylines of the grounds, from left to right; one more than there are stages.</summary>
    public List<CellLine> Grounds = [];

    /// <summary>The world x at which the rider halts on each ground.</summary>
    public List<float> Stops = [];
    public List<StageFile> Stages = [];
}

public enum LevelSky { Clouds, Golden, Dusk }

public enum LevelSplash { Water, Cloud }

public enum LevelEnding { Intro, Chest, Artifact, Princess }

/// <summary>One gap of a level.</summary>
public sealed class StageFile
{
    public CameraFile Camera = new();

    /// <summary>Lower left and upper right cell of the area where the player may build.</summary>
    public CellLine? Build;

    /// <summary>How many blocks the player gets, by block id.</summary>
    public Dictionary<string, int> Palette = [];

    /// <summary>The blocks that stand there at the start: those that the player can't move, and those that he can.</summary>
    public List<PlacedBlocks> Fixed = [], Loose = [];
    public List<Vector2> Keys = [];

    /// <summary>The gesture that the tutorial hand shows; null for no tutorial.</summary>
    public HintFile? Hint;
    public Strength Strength;

    /// <summary>Whether the gap has spikes at its bottom instead of water.</summary>
    public bool Spikes;

    /// <summary>No announcer cheers at the arrival.</summary>
    public bool SkipsCheer;

    /// <summary>An empty palette stays in sight until the hint is finished.</summary>
    public bool KeepsPalette;

    /// <summary>All blocks of the player's as they stand when the ride begins, loose ones included.</summary>
    public List<List<PlacedBlocks>> Solutions = [];
    public MistakeFile Mistake = new();
}

public sealed class HintFile
{
    public ConstructionTutorial.TutorialKind Kind;

    /// <summary>The block to take out of the palette and where it goes, or the one to remove.</summary>
    public PlacedBlocks? Block;

    /// <summary>The cell that the block to remove is dragged to. Null: it is double-clicked away.</summary>
    public CellLine? To;
}

public sealed class CameraFile
{
    public float X, Y, Height = 10;
}

public sealed class MistakeFile
{
    public List<PlacedBlocks> Blocks = [];

    /// <summary>What its failure teaches.</summary>
    public string Shows = "";
}
