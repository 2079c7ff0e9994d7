/*
 * Relays a screen's show and hide calls to subscribers, doing nothing without any.
 */
namespace Modules.UiKit.FlowKit;

public sealed class ScreenStateEvents : IScreenStateEvents
{
    public event Action? OnShow;
    public event Action? OnHide;

    public void Show() => OnShow?.Invoke();

    public void Hide() => OnHide?.Invoke();
}
