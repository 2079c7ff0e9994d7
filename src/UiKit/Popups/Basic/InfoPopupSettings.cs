/*
 * Carries an optional image and a flag, read-only through the interface and settable on the class.
 */
using Engine.Rendering;

namespace Modules.UiKit;

public interface IInfoPopupSettings : IScreenSettings
{
    Sprite? RewardImage { get; }
    bool HasPet { get; }
}

/// <summary>For the "Info" popup.</summary>
public sealed class InfoPopupSettings : IInfoPopupSettings
{
    public Sprite? RewardImage { get; set; }
    public bool HasPet { get; set; }
}
