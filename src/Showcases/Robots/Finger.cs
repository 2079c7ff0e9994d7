using System.Collections;
using Engine;
using Engine.Interface;

namespace Showcases.Robots;

/// <summary>The robots' pointer input. Positions are in screen pixels.</summary>
static class Finger
{
    public static IEnumerator Tap(Transform control) => Tap(CenterOf(control));

    public static IEnumerator Tap(Vector2 position)
    {
        Pointers.Report(0, position, true);
        yield return null;
        yield return null;
        Pointers.Report(0, position, false);
        yield return null;
    }

    /// <summary>The screen position of a control's centre.</summary>
    public static Vector2 CenterOf(Transform control) =>
        (Canvas.Of(control)?.Camera ?? Canvas.SharedCamera).WorldToScreen(((RectTransform)control).WorldCenter).AsVector2();
}
