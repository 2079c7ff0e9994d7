using System.Collections;
using Engine;
using Engine.Interface;

namespace Showcases.Robots;

/// <summary>What robots touch the screen with.</summary>
static class Finger
{
    public static IEnumerator Tap(Transform control) => Tap(CenterOf(control));

    public static IEnumerator Tap(Vector2 place)
    {
        Pointers.Report(0, place, true);
        yield return null;
        yield return null;
        Pointers.Report(0, place, false);
        yield return null;
    }

    /// <summary>Where a control is seen, in pixels.</summary>
    public static Vector2 CenterOf(Transform control)
    {
        var seen = (Canvas.Of(control)?.Camera ?? Canvas.SharedCamera).WorldToScreen(((RectTransform)control).WorldCenter);
        return new(seen.X, seen.Y);
    }
}
