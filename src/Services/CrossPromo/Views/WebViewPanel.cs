using Engine;
using Engine.Interface;
using Modules.Networking;

namespace Modules.CrossPromo;

/// <summary>
/// The web view of a desktop. It never reads or runs a page, whose scripts would have the rights of a local file: it is a panel with
/// two buttons that send the messages which a playable page sends.
/// </summary>
public sealed class WebViewPanel : Component
{
    public const string FileScheme = "file://", CloseMessage = "close", OpenMessage = "open";

    const int NotFound = 404;

    [Authored] public SceneObject page = null!;
    [Authored] public Button closeButton = null!, openButton = null!;

    string? loadingUrl;

    /// <summary>The status code.</summary>
    public event Action<int>? PageFinished;

    /// <summary>The error code and a message.</summary>
    public event Action<int, string>? PageErrorReceived;

    public event Action<string>? MessageReceived;

    /// <summary>The player asks to leave by the platform's own way back, the Escape key.</summary>
    public event Action? ShouldClose;

    public bool IsVisible { get => page.ActiveSelf; set => page.SetActive(value); }

    /// <summary>Reports in the next frame whether there is such a file.</summary>
    public void Load(string url) => loadingUrl = url;

    public void Stop() => loadingUrl = null;

    protected override void OnCreated()
    {
        IsVisible = false;
        closeButton.Clicked += () => MessageReceived?.Invoke(CloseMessage);
        openButton.Clicked += () => MessageReceived?.Invoke(OpenMessage);
    }

    protected override void OnFrame()
    {
        if (IsVisible && Keys.IsPressed(Key.Escape)) ShouldClose?.Invoke();
        if (loadingUrl is not { } url) return;
        loadingUrl = null;
        if (url.StartsWith(FileScheme, StringComparison.Ordinal) && File.Exists(url[FileScheme.Length..]))
            PageFinished?.Invoke(HttpResponseCode.Ok);
        else PageErrorReceived?.Invoke(NotFound, "There is no such page.");
    }
}
