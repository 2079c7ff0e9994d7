/*
 * Polls the screen's safe area on every frame and re-anchors its rectangle only when the area has
 * changed.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace UaMenu.V2;

/// <summary>Keeps its rectangle within the safe area of the screen.</summary>
public sealed class SafeArea : Component
{
    public RectTransform? Panel { get; private set; }

    /// <summary>In pixels.</summary>
    public Rect LastSafeArea { get; private set; }

    protected override void OnCreated()
    {
        Panel = Transform as RectTransform;
        OnFrame();
    }

    protected override void OnFrame()
    {
        var area = Screen.SafeArea;
        if (area == LastSafeArea || Panel == null) return;
        LastSafeArea = area;
        var screen = new Vector2(Screen.Width, Screen.Height);
        // Anchors are fractions, so pixels are divided by the screen's size: 100 of 2000 pixels
        // gives .05.
        Panel.Anchor(area.Min / screen, area.Max / screen);
    }
}
