namespace Showcases.Rooms;

/// <summary>A bridge level with a key and the goblin's final scene, to be played by hand.</summary>
public sealed class LevelShowcase() : SingleLevelShowcase("tutorial_chain_lvl_04");
