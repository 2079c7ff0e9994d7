namespace Engine.Interface;

public enum InputKind { Text, Integer, Number }

/// <summary>
/// A single-line text input, edited while it is selected. Enter or a click elsewhere ends editing; Escape reverts the changes.
/// Editing starts with the whole text highlighted, so that typing replaces it; a caret key keeps it.
/// </summary>
public sealed class InputField : Control
{
    [Authored] string text = "";

    string textBeforeEdit = "";
    int caret;
    bool isTextHighlighted;

    [Authored] public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    [Authored] public Label? Placeholder { get; set; }

    /// <summary>The caret graphic, positioned at the insertion point; may be null.</summary>
    [Authored] public RectTransform? Caret { get; set; }

    /// <summary>The graphic behind highlighted text, anchored at the field's left edge; may be null.</summary>
    [Authored] public RectTransform? Highlight { get; set; }

    [Authored] public InputKind Kind { get; set; }

    /// <summary>The maximum number of characters; 0 for no limit.</summary>
    [Authored] public int MaxLength { get; set; }

    public event Action<string>? Changed;

    /// <summary>Raised when editing ends, whether or not the text changed.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value ?? "";
            caret = Math.Min(caret, text.Length);
            Show();
            Changed?.Invoke(text);
        }
    }

    public void SetSilently(string newText)
    {
        text = newText;
        caret = text.Length;
        Show();
    }

    public override void OnSelect(PointerEvent e)
    {
        if (!AcceptsInput) return;
        base.OnSelect(e);
        textBeforeEdit = text;
        isTextHighlighted = true;
        caret = text.Length;
        Show();
    }

    public override void OnDeselect(PointerEvent e)
    {
        if (!IsSelected) return;
        base.OnDeselect(e);
        Show();
        Ended?.Invoke(text);
    }

    protected internal override void OnEnabled() => Show();

    protected internal override void OnFrame()
    {
        if (!IsSelected) return;
        foreach (char character in Keys.Typed) Type(character);
        if (Keys.IsPressed(Key.Backspace) || Keys.IsPressed(Key.Delete)) DeleteHighlightedText();
        if (Keys.IsPressedOrRepeated(Key.Backspace) && caret > 0) Replace(caret - 1, 1, "");
        if (Keys.IsPressedOrRepeated(Key.Delete) && caret < text.Length) Replace(caret, 1, "");
        if (Keys.IsPressedOrRepeated(Key.Left)) MoveCaret(caret - 1);
        if (Keys.IsPressedOrRepeated(Key.Right)) MoveCaret(caret + 1);
        if (Keys.IsPressed(Key.Home)) MoveCaret(0);
        if (Keys.IsPressed(Key.End)) MoveCaret(text.Length);
        if (Keys.IsPressed(Key.Escape)) Text = textBeforeEdit;
        if (Keys.IsPressed(Key.Enter) || Keys.IsPressed(Key.KeypadEnter) || Keys.IsPressed(Key.Escape)) EventSystem.Select(null);
        ShowHighlight();
        ShowCaret();
    }

    void Type(char character)
    {
        // Many keyboards have a decimal comma, and dropping it would turn "0,5" into 5.
        if (Kind == InputKind.Number && character == ',') character = '.';
        if (!(isTextHighlighted ? CanInsert(character, "", 0) : CanInsert(character, text, caret))) return;
        DeleteHighlightedText();
        Replace(caret, 0, character.ToString());
    }

    bool CanInsert(char character, string into, int at)
    {
        if (char.IsControl(character) || MaxLength > 0 && into.Length >= MaxLength) return false;
        return Kind == InputKind.Text || char.IsAsciiDigit(character)
            || character == '-' && at == 0 && !into.Contains('-')
            || Kind == InputKind.Number && character == '.' && !into.Contains('.');
    }

    void MoveCaret(int to)
    {
        isTextHighlighted = false;
        caret = Math.Clamp(to, 0, text.Length);
    }

    void DeleteHighlightedText()
    {
        if (!isTextHighlighted) return;
        isTextHighlighted = false;
        Replace(0, text.Length, "");
    }

    void Replace(int at, int count, string by)
    {
        caret = at + by.Length;
        Text = text.Remove(at, count).Insert(at, by);
    }

    void Show()
    {
        if (Label != null)
        {
            Label.IsPlain = true;
            Label.Text = text;
        }
        Placeholder?.SceneObject.SetActive(text.Length == 0);
        ShowHighlight();
        ShowCaret();
    }

    void ShowHighlight()
    {
        if (Highlight == null) return;
        Highlight.SceneObject.SetActive(IsSelected && isTextHighlighted);
        if (Label == null || !Highlight.SceneObject.ActiveSelf) return;
        Highlight.OffsetMin = Highlight.OffsetMin with { X = Label.Rect.OffsetMin.X + Label.CaretOffset(0) };
        Highlight.OffsetMax = Highlight.OffsetMax with { X = Label.Rect.OffsetMin.X + Label.CaretOffset(text.Length) };
    }

    void ShowCaret()
    {
        if (Caret == null) return;
        const double blink = 1.1;
        Caret.SceneObject.SetActive(IsSelected && Time.Real % blink < blink * .6);
        if (Label == null || !IsSelected) return;
        Caret.AnchoredPosition = Caret.AnchoredPosition with { X = Label.Rect.OffsetMin.X + Label.CaretOffset(caret) };
    }
}
