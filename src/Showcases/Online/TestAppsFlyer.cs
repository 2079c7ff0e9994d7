/*
 * Fills its canvas with six rows when it starts: two lines about the settings, then four buttons
 * that call the bridge's static methods. AddLine and AddButton pass their rectangles to Place,
 * which advances the shared row counter, so the order of calls in OnStarted is the order on screen
 * from top to bottom.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.AppsFlyer;

/// <summary>A debug panel that works the attribution bridge by hand. It builds itself upwards from the lower edge of its canvas.</summary>
public sealed class TestAppsFlyer : Component
{
    /// <summary>3.5 % of the canvas's height.</summary>
    const float FontSize = 1280 * .035f;

    const float Width = 680, RowHeight = 88, ButtonHeight = 78, Margin = 66;
    /// <summary>
    /// Must equal the number of lines and buttons added in OnStarted, or the last row no longer
    /// sits at Margin.
    /// </summary>
    const int Rows = 6;

    int row;

    protected override void OnStarted()
    {
        var settings = QvAppsFlyerSettings.Instance;
        AddLine($"APP ID = {settings.AppID}");
        // Tells only whether a key is set, so the key itself stays off the screen.
        AddLine($"DEV KEY = {(settings.DevKey.Length > 0 ? "configured" : "not configured")}");
        AddButton("Set user consent - True ", static () => QvAppsFlyerManager.SetUserConsent(true));
        AddButton("Initialize ", static () => QvAppsFlyerManager.Initialize());
        AddButton("Send Event = TEST", static () => QvAppsFlyerManager.LogEvent("TEST", "080"));
        AddButton("Send Purchase = 0.66$", SendPurchase);
    }

    static void SendPurchase() => QvAppsFlyerManager.LogRichEvent(QvAppsFlyerEvents.Purchase, new Dictionary<string, string>
    {
        [QvAppsFlyerEvents.ContentId] = "com.some.id",
        [QvAppsFlyerEvents.Currency] = "USD",
        [QvAppsFlyerEvents.Revenue] = "0.99",
        [QvAppsFlyerEvents.Quantity] = "1",
    });

    void AddLine(string text) => Place(Kit.Text(Transform, text, TextStyles.Body.At(FontSize), Width).Rect);

    void AddButton(string text, Action clicked)
    {
        var button = Kit.Button(Transform, text, Tone.Water, Width, ButtonHeight, FontSize);
        button.Clicked += clicked;
        Place(button.Rect);
    }

    /// <summary>
    /// Counts down towards the lower edge: the first row is at 66 + 88 * 5 = 506, the sixth at 66.
    /// </summary>
    void Place(RectTransform rect) => rect.At(Anchors.Bottom, 0, Margin + RowHeight * (Rows - ++row));
}
