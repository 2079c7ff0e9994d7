using Engine;
using Engine.Interface;
using Modules.Networking;

namespace Modules.CrossPromo;

/// <summary>The playable page of a promotion: it holds a request to show until the page has loaded, and reads the page's messages.</summary>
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

    void OnMessageReceived(string message)
    {
        Log($"MessageReceived: RawMessage: {message}");
        if (message == WebViewPanel.CloseMessage) OnClosedWebView?.Invoke();
        else if (message == WebViewPanel.OpenMessage) OnOpenStore?.Invoke();
    }
}
