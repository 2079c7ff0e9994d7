using Engine;
using Engine.Interface;
using Modules.Networking;

namespace Modules.CrossPromo;

/// <summary>The playable page of a promotion: it waits with showing until the page has loaded, and reads its messages.</summary>
public sealed class AdWebView
{
    public const string TemplatePath = "WebView/AdWebView";

    WebViewPanel? webView;
    bool isShowReady, isShowInvoked;
    Action? showCompletion;

    public event Action? OnErrorReceived, OnClosedWebView, OnOpenStore;

    /// <summary>False before <see cref="Create"/>, without a template, and after an error.</summary>
    public bool Exists => webView != null;

    /// <summary>Creates the view over a rectangle, unless there is one.</summary>
    public void Create(RectTransform rect)
    {
        if (Exists || Assets.Load<WebViewPanel>(TemplatePath) is not { } template) return;
        webView = EngineObject.Instantiate(template, rect);
        ((RectTransform)webView.Transform).Fill();
        webView.PageFinished += OnPageFinished;
        webView.PageErrorReceived += OnPageErrorReceived;
        webView.MessageReceived += OnMessageReceived;
        webView.ShouldClose += OnShouldClose;
    }

    public void LoadFromFile(string path)
    {
        isShowReady = false;
        webView?.Load(WebViewPanel.FileScheme + path);
    }

    /// <param name="completion">Called when the page is on the screen.</param>
    public void Show(Action? completion)
    {
        isShowInvoked = !isShowReady;
        showCompletion = completion;
        if (!isShowReady || webView == null) return;
        webView.IsVisible = true;
        completion?.Invoke();
    }

    public void Hide(Action? completion)
    {
        isShowInvoked = false;
        if (webView != null) webView.IsVisible = false;
        completion?.Invoke();
    }

    public void DestroyWebView()
    {
        isShowReady = false;
        isShowInvoked = false;
        if (webView == null) return;
        webView.Stop();
        webView.PageFinished -= OnPageFinished;
        webView.PageErrorReceived -= OnPageErrorReceived;
        webView.MessageReceived -= OnMessageReceived;
        webView.ShouldClose -= OnShouldClose;
        EngineObject.Destroy(webView.SceneObject);
        webView = null;
    }

    static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.WebViewTag, $"{nameof(AdWebView)} {message}");

    void OnPageFinished(int code)
    {
        isShowReady = code == HttpResponseCode.Ok;
        if (isShowInvoked) Show(showCompletion);
    }

    void OnPageErrorReceived(int code, string message)
    {
        Log($"OnPageErrorReceived [{code}]: {message}");
        OnErrorReceived?.Invoke();
        DestroyWebView();
    }

    void OnShouldClose()
    {
        Log("OnShouldClose");
        OnClosedWebView?.Invoke();
    }

    void OnMessageReceived(string message)
    {
        Log($"MessageReceived: RawMessage: {message}");
        if (Uri.TryCreate(message, UriKind.Absolute, out var address))
            Log($"Scheme: {address.Scheme} Path: {address.Host}{address.AbsolutePath} Arg: {address.Query}");
        if (message == WebViewPanel.CloseMessage) OnClosedWebView?.Invoke();
        else if (message == WebViewPanel.OpenMessage) OnOpenStore?.Invoke();
    }
}
