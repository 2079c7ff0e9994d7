/*
 * Shows a system popup as a window sized to its content. Build creates the hierarchy with an empty
 * title and text and no height, and hands its parts to the view. Show then fills in the texts,
 * measures, sizes the window, adds the buttons and starts the pop-in. Button presses and Escape go
 * back to the popup that Show stored.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A window that grows with its text, and its buttons side by side: neutral, negative, positive.</summary>
public sealed class SystemPopupView : Component, ISystemPopupView
{
    const float Width = 600, TextWidth = 500, LongestText = 620, ButtonHeight = 76;
    const float FrameHeight = 146, GapAboveButtons = 40, GapWithoutButtons = 10;

    SystemPopup? popup;

    [Authored] public Window Window { get; set; } = null!;

    [Authored] public Label Text { get; set; } = null!;

    /// <summary>The container of the buttons.</summary>
    [Authored] public RectTransform Row { get; set; } = null!;

    internal static SceneObject Build()
    {
        var root = RectTransform.Make("Popup").Fill().SceneObject;
        var stage = Kit.DesignFrame(Kit.Dim(root.Transform).Transform);
        var window = Kit.Window(stage, "", Width, 0, hasClose: false);
        var text = Kit.Paragraph(window.Sheet, "", TextWidth, 0, FontSizes.Medium);
        text.Rect.Anchor(Anchors.Top, Anchors.Top, Anchors.Top);
        var row = Kit.Group(window.Sheet, "Buttons").Anchor(Anchors.Bottom, Anchors.Bottom, Anchors.Bottom);
        row.SizeDelta = new(TextWidth, ButtonHeight);
        root.AddComponent<SystemPopupView>(view =>
        {
            view.Window = window;
            view.Text = text;
            view.Row = row;
        });
        return root;
    }

    public void Show(SystemPopup shown)
    {
        popup = shown;
        Window.Title.Text = shown.Title;
        Text.Text = shown.Text;
        // Measured at the fixed text width, after the text is set; the window stops growing at 620
        // units of text.
        float textHeight = MathF.Min(Text.Measure(TextWidth).Y, LongestText);
        int count = 0;
        for (int slot = 0; slot < 3; slot++) if (shown.ButtonAt(slot) != null) count++;
        Text.Rect.SizeDelta = new(TextWidth, textHeight);
        // A text 200 high gives a window of 146 + 200 + 76 + 40 = 462 with buttons, or 356
        // without.
        Window.Rect.SizeDelta = new(Width, FrameHeight + textHeight + (count > 0 ? ButtonHeight + GapAboveButtons : GapWithoutButtons));
        AddButtons(count);
        Window.Rect.PopIn();
    }

    protected override void OnFrame()
    {
        // Before the first Show there is no popup, and the key does nothing.
        if (Keys.IsPressed(Key.Escape)) popup?.Cancel();
    }

    void AddButtons(int count)
    {
        const float gap = 14;
        // Two buttons get (500 - 14) / 2 = 243 each, with centres at 121.5 and 378.5. The maximum
        // avoids a division by zero when there are none.
        float width = (TextWidth - gap * (count - 1)) / MathF.Max(count, 1), x = width / 2;
        // This order sets the places from left to right; an empty slot is skipped and takes no
        // room.
        foreach (int slot in (ReadOnlySpan<int>)[SystemPopup.Neutral, SystemPopup.Negative, SystemPopup.Positive])
        {
            if (popup!.ButtonAt(slot) is not { } label) continue;
            var tone = slot == SystemPopup.Positive ? Tone.Go : slot == SystemPopup.Negative ? Tone.Danger : Tone.Water;
            float fontSize = slot == SystemPopup.Positive && popup.HasBoldAccept ? FontSizes.XLarge : FontSizes.Medium;
            var button = Kit.Button(Row, label, tone, width, ButtonHeight, fontSize);
            button.Rect.At(Anchors.Left, x, 0);
            button.Clicked += () => popup?.Press(slot);
            x += width + gap;
        }
    }
}
