using Engine;
using Modules.General.Abstraction;
using Modules.Trellis.Serialization.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>The player's own manifest: values for everybody, then those of the player's test group.</summary>
public sealed class AbTestManifest : IAbTestManifestInfo
{
    public const string FormatVersion = "2.0";
    public const string DefaultGroupName = "hardcoded";

    // Lists and objects take the place of the defaults rather than adding to them.
    static readonly JsonSerializer serializer = JsonSerializer.Create(new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        Converters = { new ColorConverter() },
        Error = (_, mistake) =>
        {
            Log.Warning($"A tunable value keeps its default. {mistake.ErrorContext.Error.Message}");
            mistake.ErrorContext.Handled = true;
        },
    });

    public string? ETag { get; set; }
    public string? RemoteConfigVersion { get; set; }
    public JObject? RemoteConfigData { get; set; }
    public string? AbTestGroupName { get; set; } = DefaultGroupName;
    public JObject? AbTestData { get; set; }

    /// <summary>Fills the objects in place. What the manifest lacks keeps its value.</summary>
    public void PopulateTestsData(IEnumerable<IAbTestData> testsData)
    {
        foreach (var data in testsData)
        {
            Fill(data, RemoteConfigData);
            Fill(data, AbTestData);
        }
    }

    static void Fill(IAbTestData data, JObject? values)
    {
        if (values == null) return;
        using var reader = values.CreateReader();
        serializer.Populate(reader, data);
    }
}
