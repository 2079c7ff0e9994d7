namespace Engine.Interface;

/// <summary>
/// A dropdown list. Clicking it opens a list on top of all other UI, cloned from two inactive children that its builder provides:
/// the list, and one row inside it.
/// </summary>
public sealed class Dropdown : Control, IPointerClick
{
    const int ListOrder = 30000;

    [Authored] List<string> options = [];
    [Authored] int value = -1;

    SceneObject? blocker;

    [Authored] public Label? Caption { get; set; }

    [Authored] public RectTransform? List { get; set; }

    /// <summary>The row template: a button with a label for the option's name.</summary>
    [Authored] public Button? Row { get; set; }

    public event Action<int>? Changed;

    /// <summary>The option names. Replacing them keeps the value if it is still in range.</summary>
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

    /// <summary>The index of the selected option; -1 if nothing is selected.</summary>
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

    public bool IsOpen => blocker != null;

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
        // A transparent full-screen blocker behind the list: a click outside the list closes it.
        blocker = Canvas.Make("Dropdown", ListOrder).SceneObject;
        blocker.AddComponent<Image>(overlay => overlay.Color = Color.Clear);
        blocker.AddComponent<Button>().Clicked += Close;
        var list = Instantiate(List, blocker.Transform);
        list.SceneObject.SetActive(true);
        var row = FindRow(list);
        for (int i = 0; i < options.Count; i++)
        {
            int index = i;
            var item = Instantiate(row, row.Transform.Parent);
            if (item.GetComponentInChildren<Label>(true) is { } label) label.Text = options[i];
            item.SceneObject.SetActive(true);
            item.Clicked += () => Choose(index);
        }
        row.SceneObject.SetActive(false);
        PlaceBelow(list);
    }

    public void Close()
    {
        if (blocker == null) return;
        blocker.SetActive(false);
        Destroy(blocker);
        blocker = null;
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

    /// <summary>Positions the list below the control, at its width; or above it if it would leave the screen.</summary>
    void PlaceBelow(RectTransform list)
    {
        var overlay = (RectTransform)blocker!.Transform;
        Span<Vector3> corners = stackalloc Vector3[4];
        Rect.GetWorldCorners(corners);
        Vector3 low = overlay.ToLocal(corners[0]), high = overlay.ToLocal(corners[2]);
        list.Anchor(new(.5f), new(.5f), new(.5f, 1));
        list.SizeDelta = new(high.X - low.X, list.SizeDelta.Y);
        Layout.Rebuild(list);
        bool fits = low.Y - list.Height > overlay.Rect.Min.Y;
        list.AnchoredPosition = new((low.X + high.X) / 2, fits ? low.Y - 6 : MathF.Min(high.Y + 6 + list.Height, overlay.Rect.Max.Y));
    }

    void ShowCaption()
    {
        if (Caption != null) Caption.Text = value >= 0 && value < options.Count ? options[value] : "";
    }
}
