using Modules.UiKit;

public sealed class CustomPopupMessageSettings : IPopupMessageSettings
{
    public string? Message { get; set; }
    public Action? HideCallback { get; set; }
}
