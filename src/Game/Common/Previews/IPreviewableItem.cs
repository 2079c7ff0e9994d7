using Engine.Rendering;
using Modules.General.Abstraction;

/// <summary>An object that shows itself off when the player has won it.</summary>
public interface IPreviewableItem
{
    /// <summary>For the head of the popup; none for the usual one.</summary>
    Sprite? unlockSprite { get; }

    /// <summary>It needs no movement of the popup's.</summary>
    bool IsOnlyPreviewableAnimation { get; }

    /// <summary>What plays since it began.</summary>
    IAudioSourceWrapper? sound { get; set; }

    void StartPreviewableAnimation();
}
