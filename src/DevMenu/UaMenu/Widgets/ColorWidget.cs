using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>A colour with a picker that folds out.</summary>
public class ColorModel : ValueModel<Color, ColorView>
{
    public Action<Color>? onChange;

    bool isCollapsed = true;

    /// <summary>What the revert button restores.</summary>
    public Color DefaultColor { get; set; }

    public bool IsCollapsed
    {
        get => isCollapsed;
        set
        {
            isCollapsed = value;
            View?.SetEditorState(!value);
        }
    }

    protected override string[] PersistedProperties => [nameof(Label), nameof(Value), nameof(DefaultColor)];

    public virtual void Revert() => Value = DefaultColor;

    protected override bool AreEqual(Color a, Color b) => a.IsNear(b);

    protected override void Show(ColorView view) => view.colorPicker.Color = Value;

    protected override void RaiseChange() => onChange?.Invoke(Value);
}

public sealed class ColorView : ExpandableView
{
    [Authored] public ColorPicker colorPicker = null!;
    [Authored] public Slider alphaSlider = null!;
    [Authored] public SceneObject colorEditorObject = null!;
    [Authored] public Button revertButton = null!;

    ColorModel? model;

    protected override SceneObject Editor => colorEditorObject;

    public override void Init(WidgetModel model)
    {
        if (model is not ColorModel widget) return;
        this.model = widget;
        ShowCaption(widget.Label);
        colorPicker.Color = widget.Value;
        alphaSlider.Value = widget.Value.A;
        alphaSlider.Changed += alpha => colorPicker.Alpha = alpha;
        colorPicker.Changed += color =>
        {
            alphaSlider.SetSilently(color.A);
            widget.Value = color;
        };
        revertButton.Clicked += RevertColor;
        expandButton.Clicked += () => widget.IsCollapsed = colorEditorObject.ActiveSelf;
        SetEditorState(!widget.IsCollapsed);
    }

    public void RevertColor() => model?.Revert();
}
