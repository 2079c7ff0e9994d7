namespace Engine.Interface;

public enum InputKind { Text, Integer, Number }

/// <summary>
/// A single-line text input, edited while it is selected. Enter or a click elsewhere ends editing; Escape reverts the changes.
/// </summary>
public sealed class InputField : Control
{
    [Authored] string text = "";

    string textBeforeEdit = "";
    int caret;

    [Authored] public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    [Authored] public Label? Placeholder { get; set; }

    /// <summary>The caret graphic, positioned at the insertion point; may be null.</summary>
    [Authored] public RectTransform? Caret { get; set; }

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
        if (Keys.IsPressedOrRepeated(Key.Backspace) && caret > 0) Replace(caret - 1, 1, "");
        if (Keys.IsPressedOrRepeated(Key.Delete) && caret < text.Length) Replace(caret, 1, "");
        if (Keys.IsPressedOrRepeated(Key.Left)) caret = Math.Max(caret - 1, 0);
        if (Keys.IsPressedOrRepeated(Key.Right)) caret = Math.Min(caret + 1, text.Length);
        if (Keys.IsPressed(Key.Home)) caret = 0;
        if (Keys.IsPressed(Key.End)) caret = text.Length;
        if (Keys.IsPressed(Key.Escape)) Text = textBeforeEdit;
        if (Keys.IsPressed(Key.Enter) || Keys.IsPressed(Key.KeypadEnter) || Keys.IsPressed(Key.Escape)) EventSystem.Select(null);
        ShowCaret();
    }

    void Type(char character)
    {
        if (char.IsControl(character) || MaxLength > 0 && text.Length >= MaxLength || !IsAllowed(character)) return;
        Replace(caret, 0, character.ToString());
    }

    bool IsAllowed(char character) => Kind == InputKind.Text || char.IsAsciiDigit(character)
        || character == '-' && caret == 0 && !text.Contains('-')
        || Kind == InputKind.Number && character == '.' && !text.Contains('.');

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
        ShowCaret();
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
