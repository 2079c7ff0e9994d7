using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using UaMenu.ColorSchemeEditor;

namespace UaMenu.V2;

/// <summary>An editor for copies of the manager's colour schemes. The menu's file keeps their colours.</summary>
public sealed class ColorSchemeModel : WidgetModel
{
    const string IdKey = "id", PresetsKey = "presets", ColorsKey = "colors";

    public ColorSchemeModel() => id = "color_scheme_model";

    /// <summary>The edited copies; null while no view is bound.</summary>
    public List<ColorScheme>? ColorSchemes => ViewAs<ColorSchemeView>()?.colorSchemes;

    /// <summary>Restores colours from the saved array of schemes. What no longer exists is skipped.</summary>
    public void PopulateData(JToken? colorSchemes)
    {
        if (ViewAs<ColorSchemeView>() is not { } view || colorSchemes == null) return;
        foreach (var savedScheme in colorSchemes.OfType<JObject>())
        {
            if (view.colorSchemes.Find(copy => copy.id == (string?)savedScheme[IdKey]) is not { } scheme) continue;
            foreach (var savedPreset in savedScheme[PresetsKey]?.OfType<JObject>() ?? []) PopulatePreset(scheme, savedPreset);
        }
        view.ActualizeColor();
    }

    internal override JObject WriteEntry(JsonSerializer serializer) => new()
    {
        [nameof(ColorSchemes)] = new JArray((ColorSchemes ?? []).Select(scheme => new JObject
        {
            [IdKey] = scheme.id,
            [PresetsKey] = new JArray(scheme.presets.Select(preset =>
                new JObject { [IdKey] = preset.id, [ColorsKey] = JObject.FromObject(preset.colors, serializer) })),
        })),
    };

    internal override void ReadEntry(JObject entry, JsonSerializer serializer) => PopulateData(entry[nameof(ColorSchemes)]);

    static void PopulatePreset(ColorScheme scheme, JObject saved)
    {
        if (scheme.presets.Find(copy => copy.id == (string?)saved[IdKey]) is not { } preset) return;
        foreach (var entry in saved[ColorsKey]?.Children<JProperty>() ?? [])
            if (preset.colors.ContainsKey(entry.Name))
                scheme.SetColor(preset, entry.Name, (Color)UaDataFile.ReadValue(entry.Value, typeof(Color), DevContent.Serializer)!);
    }
}
