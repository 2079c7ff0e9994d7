using Engine;
using Engine.Interface;

/// <summary>Applies <see cref="CheatOverrides.UITextColor"/> to the labels under an object, or restores their colours.</summary>
public sealed class TextColorManager
{
    readonly Dictionary<Label, Color> originalColors;

    public TextColorManager(SceneObject uiRoot)
    {
        originalColors = uiRoot.GetComponentsInChildren<Label>(includeInactive: true).ToDictionary(text => text, text => text.Color);
        UpdateColors();
    }

    public void UpdateColors()
    {
        foreach (var text in originalColors.Keys) if (text != null) text.Color = GetTextColor(text);
    }

    /// <summary>The override, else the label's original colour; white for a label created later.</summary>
    public Color GetTextColor(Label txt) => Env.Instance.Overrides.UITextColor ?? originalColors.GetValueOrDefault(txt, Color.White);
}
