using Engine;

namespace UaMenu.ColorSchemeEditor;

/// <summary>One set of colours of a scheme, by colour id.</summary>
[Authored]
public sealed class ColorSchemePreset : ISerializationCallbackReceiver
{
    public string displayName = "";
    public string id = Guid.NewGuid().ToString();
    public Dictionary<string, Color> colors = [];

    // The map as two parallel lists, which is how it is serialized.
    readonly List<string> colorKeys = [];
    readonly List<Color> colorVals = [];

    /// <exception cref="KeyNotFoundException">The preset has no such colour.</exception>
    public Color GetColor(string colorId) => colors[colorId];

    public void SetColor(string colorId, Color color) => colors[colorId] = color;

    public void OnBeforeSerialize()
    {
        colorKeys.Clear();
        colorVals.Clear();
        colorKeys.AddRange(colors.Keys);
        colorVals.AddRange(colors.Values);
    }

    public void OnAfterDeserialize()
    {
        colors = [];
        foreach (var (colorId, color) in colorKeys.Zip(colorVals)) colors[colorId] = color;
    }
}
