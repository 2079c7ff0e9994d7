namespace Modules.Sound;

/// <summary>Which of the player's two switches a sound follows.</summary>
public enum SoundType
{
    Common = 0,
    Music = 1,
}
