using Engine.Rendering;
using Modules.General.Abstraction;

/// <summary>The preview of a won item in the reward popup.</summary>
public interface IPreviewableItem
{
    /// <summary>The sprite of the popup's header; null for the default.</summary>
    Sprite? unlockSprite { get; }

    /// <summary>Whether the popup must not add its default animation.</summary>
    bool IsOnlyPreviewableAnimation { get; }

    /// <summary>The sound that the preview started; the popup stops it.</summary>
    IAudioSourceWrapper? sound { get; set; }

    void StartPreviewableAnimation();
}
