/*
 * Supplies the texts of two system popups and an event for when they change. The abstract class
 * leaves the texts and the event to its subclasses and itself only maps a popup type to one of
 * them.
 */
namespace Modules.General.Abstraction.Privacy;

public interface IPrivacyPopupContentTexts
{
    event Action? OnSystemPopupsContentTextsChanged;
    PopupContentTexts FirstSystemPopupContentTexts { get; }
    PopupContentTexts SecondSystemPopupContentTexts { get; }
    PopupContentTexts? OfType(SystemPopupType systemPopupType);
}

public abstract class PrivacyPopupContentTexts : IPrivacyPopupContentTexts
{
    public abstract event Action? OnSystemPopupsContentTextsChanged;
    public abstract PopupContentTexts FirstSystemPopupContentTexts { get; }
    public abstract PopupContentTexts SecondSystemPopupContentTexts { get; }

    /// <summary>
    /// Reads the property at each call, so nothing is cached here. None gives null, and a value
    /// outside the three cases throws.
    /// </summary>
    public PopupContentTexts? OfType(SystemPopupType systemPopupType) => systemPopupType switch
    {
        SystemPopupType.None => null,
        SystemPopupType.First => FirstSystemPopupContentTexts,
        SystemPopupType.Second => SecondSystemPopupContentTexts,
        _ => throw new ArgumentOutOfRangeException(nameof(systemPopupType)),
    };
}
