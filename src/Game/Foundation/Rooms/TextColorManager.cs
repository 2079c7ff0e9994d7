using Engine;
using Engine.Interface;

/// <summary>Lets all texts below an object take the developers' colour, and get their own one back.</summary>
public sealed class TextColorManager
{
    readonly Dictionary<Label, Color> ownColors;

    public TextColorManager(SceneObject uiRoot)
    {
        ownColors = uiRoot.GetComponentsInChildren<Label>(includeInactive: true).ToDictionary(text => text, text => text.Color);
        UpdateColors();
    }

    public void UpdateColors()
    {
        foreach (var text in ownColors.Keys) if (text != null) text.Color = GetTextColor(text);
    }

    /// <summary>White for a text that came later.</summary>
    public Color GetTextColor(Label txt) => Env.Instance.Overrides.UITextColor ?? ownColors.GetValueOrDefault(txt, Color.White);
}
