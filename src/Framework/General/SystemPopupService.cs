using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.Native;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>The service over <see cref="QvSystemPopupManager"/>.</summary>
[InitQueueService(-300, typeof(ISystemPopupService))]
public sealed class SystemPopupService : IInitializableService, ISystemPopupService
{
    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        QvSystemPopupManager.Initialize();
        onCompleteCallback?.Invoke();
    }

    public void ShowPopupWithoutButtons(string title, string message) => QvSystemPopupManager.ShowPopupWithoutButtons(title, message);

    public void HidePopupWithoutButtons() => QvSystemPopupManager.HidePopupWithoutButtons();

    public void ShowPopUp(string title, string message, string buttonTitle, Action? callback = null) =>
        QvSystemPopupManager.ShowPopUp(title, message, buttonTitle, callback);

    public void ShowPopUpWithTwoButtons(string title, string message, string firstButtonTitle, string secondButtonTitle,
        Action? firstButtonCallback = null, Action? secondButtonCallback = null, bool isVerticalLayout = true) =>
        QvSystemPopupManager.ShowPopUpWithTwoButtons(title, message, firstButtonTitle, secondButtonTitle, firstButtonCallback,
            secondButtonCallback, isVerticalLayout);
}
