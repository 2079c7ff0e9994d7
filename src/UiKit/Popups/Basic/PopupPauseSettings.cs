/*
 * Carries four optional callbacks, null until set, which the creator assigns on the class and
 * readers of the interface can only get.
 */
namespace Modules.UiKit;

public interface IPopupPauseSettings : IScreenSettings
{
    Action? OnResumeClicked { get; }
    Action? OnBackClicked { get; }
    Action? OnShow { get; }
    Action? OnHide { get; }
}

public sealed class PopupPauseSettings : IPopupPauseSettings
{
    public Action? OnResumeClicked { get; set; }
    public Action? OnBackClicked { get; set; }
    public Action? OnShow { get; set; }
    public Action? OnHide { get; set; }
}
