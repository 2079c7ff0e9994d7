namespace Modules.Sound;

/// <summary>The kind of a sound, which selects the player's switch that mutes it.</summary>
public enum SoundType
{
    Common = 0,
    Music = 1,
}
