using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The settings handed to a screen or popup; each casts them to the interface that it needs.</summary>
public interface IScreenSettings;

/// <summary>Notifies the caller of a screen or popup when its show or hide begins.</summary>
public interface IScreenStateEvents
{
    event Action? OnShow;
    event Action? OnHide;

    void Show();
    void Hide();
}

/// <summary>Shows and hides every screen and popup by its type, and runs full-screen fades.</summary>
public interface IUiManager
{
    UiScreenManager ScreenManager { get; }
    UiPopupManager PopupManager { get; }
    Camera? UiCamera { get; }

    void Show(string type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents);
    void Hide(string type, Action? hideCallback, Action? hiddenCallback);

    void FadeIn(Action? callback, int viewIndex);
    void FadeOut(Action? callback, int viewIndex);
    void FadeInOut(Action? inCallback, Action? outCallback, int viewIndex);
    bool IsFadedIn(int viewIndex);
}
