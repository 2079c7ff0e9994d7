using Engine;

namespace Modules.UiKit;

/// <summary>Asks for stars, once in the life of an installation.</summary>
public class RateUsPopup : UiPopup
{
    static readonly PerWorld<Handlers> exit = new(() => new());

    /// <summary>Raised when the popup closes itself.</summary>
    public static event Action OnExit { add => exit.Value.OnExit += value; remove => exit.Value.OnExit -= value; }

    /// <summary>False if it was shown before.</summary>
    public static bool Show()
    {
        if (RateUsSettings.Instance.WasGameRateShown) return false;
        RateUsSettings.Instance.WasGameRateShown = true;
        Modules.UiKit.UiManager.Instance.PopupManager.Show<RateUsPopup>(UiPopupType.RateUs, null, null);
        return true;
    }

    sealed class Handlers
    {
        public Action? OnExit;
    }
}
