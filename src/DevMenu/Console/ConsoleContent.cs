using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace DevMenu;

/// <summary>The template of the debug console: the lower half of the screen, which the UA menu leaves free.</summary>
sealed class ConsoleContent : ContentModule
{
    public const string Window = "DevControls/Console";

    const float TopShare = .5f, LogHeight = 84;

    public override void Register() => Assets.Register(Window, Build);

    static SceneObject Build() => Canvas.Make("Console", Theme.CanvasOrder + 1).AddComponent<ConsoleWindow>(window =>
    {
        var panel = RectTransform.Make("Panel", window.Transform).Fill().Anchor(Vector2.Zero, new(1, TopShare));
        panel.Box(Theme.Panel, 0);
        panel.SceneObject.SetActive(false);
        window.panel = panel.SceneObject;
        window.closeButton = panel.TitleBar("Debug console").CloseButton();
        window.list = RectTransform.Make("Options", panel).Fill(0, Theme.BarHeight, 0, LogHeight).Scrolling();

        var log = RectTransform.Make("Log", panel).Anchor(Anchors.BottomLeft, Anchors.BottomRight, Anchors.Bottom);
        log.SizeDelta = new(0, LogHeight);
        log.Box(Theme.Field, 0);
        RectTransform.Make("Lines", log).Fill(Theme.Padding).Text("", Align.Left, Theme.Hint).AddComponent<LogTail>();
    }).SceneObject;
}
