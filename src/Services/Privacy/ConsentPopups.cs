/*
 * Keeps the type, message and button callbacks of the popup that was opened last, so that it can
 * be opened again when its texts change. Show stores them and ShowActive builds the popup from the
 * current texts. Refresh goes through the same ShowActive, until a click clears the type. Dispose
 * ends the subscription made in the constructor.
 */
using Engine.Interface;
using Modules.General.Abstraction.Privacy;
using Modules.General.Native;
using static Modules.General.Native.QvAndroidButtonOnPopup;

namespace Modules.Privacy;

/// <summary>The presenter of the two consent popups. One that is on screen follows a change of its texts.</summary>
sealed class ConsentPopups : IDisposable
{
    readonly IPrivacyPopupContentTexts texts;
    SystemPopupType active;
    string shownMessage = "";
    Action? onFirstButton, onSecondButton;

    public ConsentPopups(IPrivacyPopupContentTexts texts)
    {
        this.texts = texts;
        texts.OnSystemPopupsContentTextsChanged += Refresh;
    }

    /// <summary>Shows a popup that can't be cancelled. The second button is the bold one that accepts.</summary>
    public void Show(SystemPopupType type, Action firstButtonClicked, Action secondButtonClicked)
    {
        active = type;
        onFirstButton = firstButtonClicked;
        onSecondButton = secondButtonClicked;
        ShowActive();
    }

    public void Dispose() => texts.OnSystemPopupsContentTextsChanged -= Refresh;

    void Refresh()
    {
        // The message identifies the popup: if the current one has another text, it isn't ours and
        // must stay open.
        if (active == SystemPopupType.None || SystemPopup.Current is not { } popup || popup.Text != shownMessage) return;
        popup.Close();
        ShowActive();
    }

    void ShowActive()
    {
        var content = texts.OfType(active)!;
        shownMessage = content.Message;
        QvActivity.ShowPopup(content.Header, content.Message, isCancelable: false,
        [
            Button(content.FirstButtonText, ButtonIndex.Neutral, onFirstButton),
            Button(content.SecondButtonText, ButtonIndex.Positive, onSecondButton),
        ]);
    }

    QvAndroidButtonOnPopup Button(string label, ButtonIndex index, Action? clicked) => new()
    {
        label = label,
        index = index,
        clickCallback = () =>
        {
            // Cleared before the callback, which may itself call Show. Clearing afterwards would
            // wipe the new type, and that popup would no longer follow text changes.
            active = SystemPopupType.None;
            clicked?.Invoke();
        },
    };
}
