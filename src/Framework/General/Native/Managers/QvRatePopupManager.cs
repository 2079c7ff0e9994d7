namespace Modules.General.Native;

/// <summary>The platform's own rating popup. This platform has none.</summary>
public static class QvRatePopupManager
{
    public static bool IsAvalaiblePopUp => false;

    public static void ShowPopUp() { }
}
