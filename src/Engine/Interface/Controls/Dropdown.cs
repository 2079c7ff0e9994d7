namespace Engine.Interface;

/// <summary>
/// One of several entries. Touching it opens a list above everything else, made from two parts that its builder leaves
/// switched off below it: the list, and in it one row.
/// </summary>
public sealed class Dropdown : Control, IPointerClick
{
    const int ListOrder = 30000;

    readonly List<SceneObject> rows = [];

    [Authored] List<string> options = [];
    [Authored] int value = -1;

    SceneObject? cover;

    [Authored] public Label? Caption { get; set; }

    [Authored] public RectTransform? List { get; set; }

    /// <summary>A button with a label, on which an entry's name goes.</summary>
    [Authored] public Button? Row { get; set; }

    public event Action<int>? Changed;

    /// <summary>The names. Replacing them keeps the value if it still exists.</summary>
    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = [.. value];
            Value = Math.Min(this.value, options.Count - 1);
            ShowCaption();
        }
    }

    /// <summary>Index of the chosen entry; -1 for none.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            SetSilently(value);
            Changed?.Invoke(this.value);
        }
    }

    public bool IsOpen => cover != null;

    public void SetSilently(int index)
    {
        value = Math.Clamp(index, -1, options.Count - 1);
        ShowCaption();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (AcceptsInput) Open();
    }

    public void Open()
    {
        if (IsOpen || List == null || Row == null || options.Count == 0) return;
        // A clear sheet over the whole screen, below the list: a touch beside the list closes it.
        cover = Canvas.Make("Dropdown", ListOrder).SceneObject;
        cover.AddComponent<Image>(sheet => sheet.Color = Color.Clear);
        cover.AddComponent<Button>().Clicked += Close;
        var list = Instantiate(List, cover.Transform);
        list.SceneObject.SetActive(true);
        var row = FindRow(list);
        for (int i = 0; i < options.Count; i++)
        {
            int index = i;
            var made = Instantiate(row, row.Transform.Parent);
            if (made.GetComponentInChildren<Label>(true) is { } label) label.Text = options[i];
            made.SceneObject.SetActive(true);
            made.Clicked += () => Choose(index);
        }
        row.SceneObject.SetActive(false);
        PlaceBelow(list);
    }

    public void Close()
    {
        if (cover == null) return;
        cover.SetActive(false);
        Destroy(cover);
        cover = null;
    }

    protected internal override void OnEnabled() => ShowCaption();

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    void Choose(int index)
    {
        Close();
        Value = index;
    }

    Button FindRow(RectTransform list)
    {
        foreach (var button in list.GetComponentsInChildren<Button>(true)) if (button.Name == Row!.Name) return button;
        throw new InvalidOperationException($"The list of \"{SceneObject.Path}\" lacks its row \"{Row!.Name}\".");
    }

    /// <summary>Under the control as wide as it is, or above it where the screen ends.</summary>
    void PlaceBelow(RectTransform list)
    {
        var sheet = (RectTransform)cover!.Transform;
        Span<Vector3> corners = stackalloc Vector3[4];
        Rect.GetWorldCorners(corners);
        Vector3 low = sheet.ToLocal(corners[0]), high = sheet.ToLocal(corners[2]);
        list.Anchor(new(.5f), new(.5f), new(.5f, 1));
        list.SizeDelta = new(high.X - low.X, list.SizeDelta.Y);
        Layout.Rebuild(list);
        bool fits = low.Y - list.Height > sheet.Rect.Min.Y;
        list.AnchoredPosition = new((low.X + high.X) / 2, fits ? low.Y - 6 : MathF.Min(high.Y + 6 + list.Height, sheet.Rect.Max.Y));
    }

    void ShowCaption()
    {
        if (Caption != null) Caption.Text = value >= 0 && value < options.Count ? options[value] : "";
    }
}
