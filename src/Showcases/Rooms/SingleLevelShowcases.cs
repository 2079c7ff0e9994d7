namespace Showcases.Rooms;

/// <summary>A bridge level with a key and the goblin's final scene, to be played by hand.</summary>
public sealed class LevelShowcase() : SingleLevelShowcase("tutorial_chain_lvl_04");

/// <summary>Drag a tunnel from the coins to the trolley.</summary>
public sealed class SandShowcase() : SingleLevelShowcase("bonus_sand_01");

/// <summary>A rocket and two rows of kegs in the sand.</summary>
public sealed class KegsShowcase() : SingleLevelShowcase("bonus_sand_03");

/// <summary>Bombs, and coins in bowls of rock.</summary>
public sealed class BombShowcase() : SingleLevelShowcase("bonus_sand_04");

/// <summary>Tap planks away to steer the gems into the trolley.</summary>
public sealed class GemsShowcase() : SingleLevelShowcase("bonus_gems_01");

/// <summary>Tap planks away to knock the goblin off the trolley.</summary>
public sealed class RockfallShowcase() : SingleLevelShowcase("bonus_goblin_01");

/// <summary>Watch an axe being cast, then rub its blade free.</summary>
public sealed class AxeShowcase() : SingleLevelShowcase("bonus_axe_01");

/// <summary>A story with a cart.</summary>
public sealed class PicnicShowcase() : SingleLevelShowcase("canyon_chain_lvl_01");

/// <summary>A story in which the hero arms himself against the goblin.</summary>
public sealed class RescueShowcase() : SingleLevelShowcase("clouds_chain_lvl_05");
