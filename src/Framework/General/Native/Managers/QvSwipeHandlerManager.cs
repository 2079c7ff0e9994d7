namespace Modules.General.Native;

/// <summary>The platform's record of system swipe gestures. This platform keeps none.</summary>
public static class QvSwipeHandlerManager
{
    public static void Update() { }

    public static string PopHistory() => "";
}
