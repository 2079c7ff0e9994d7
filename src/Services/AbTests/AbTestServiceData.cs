using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

public sealed class AbTestServiceData : IAbTestServiceData
{
    public string? ManifestVersion { get; set; }

    /// <summary>An <see cref="AbTestManifest"/> as JSON.</summary>
    public JObject? ManifestData { get; set; }

    [JsonIgnore] public bool IsModified { get; private set; }

    public void SetModified() => IsModified = true;

    public IAbTestManifestInfo? GetManifestInfo() => ManifestData?.ToObject<AbTestManifest>();
}
