namespace Modules.General.Abstraction;

/// <summary>Popups of the platform itself, which work before any screen of the game exists.</summary>
public interface ISystemPopupService
{
    void ShowPopupWithoutButtons(string title, string message);
    void HidePopupWithoutButtons();
    void ShowPopUp(string title, string message, string buttonTitle, Action? callback = null);
    void ShowPopUpWithTwoButtons(string title, string message, string firstButtonTitle, string secondButtonTitle,
        Action? firstButtonCallback = null, Action? secondButtonCallback = null, bool isVerticalLayout = true);
}
