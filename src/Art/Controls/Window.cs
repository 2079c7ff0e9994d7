using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The elements of a window, for the screen that fills it.</summary>
public sealed class Window : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The content area of the window.</summary>
    [Authored] public RectTransform Sheet { get; set; } = null!;

    [Authored] public Label Title { get; set; } = null!;

    [Authored] public Button? CloseButton { get; set; }
}

/// <summary>A paper tab that stands out when it is chosen.</summary>
public sealed class TabFace : Graphic
{
    static readonly Color quiet = Color.Hex(0x5E3A25);

    bool isShown;

    [Authored] public Toggle? Toggle { get; set; }

    [Authored] public Label? Label { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected override void OnFrame()
    {
        if (Toggle != null && Toggle.IsOn != isShown) Show();
    }

    protected override void Paint(Painter painter)
    {
        var tab = painter.Area.Cut(4, isShown ? 0 : 10, 4);
        painter.Box(tab.Widen(4), 22, Palette.Ink);
        painter.Box(tab, 18, isShown ? Color.White : Tone.Wood.Light, isShown ? Color.Hex(0xFAE6C3) : Tone.Wood.Face);
    }

    void Show()
    {
        isShown = Toggle?.IsOn == true;
        Repaint();
        if (Label == null) return;
        Label.Color = isShown ? TextStyles.Brown : quiet;
        Label.Rect.AnchoredPosition = new(0, isShown ? 0 : -5);
    }
}
