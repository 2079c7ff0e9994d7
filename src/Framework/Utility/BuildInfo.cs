using Engine;

namespace Modules.General.HelperClasses;

/// <summary>What the build server wrote down about this build.</summary>
public static class BuildInfo
{
    public const string BuildNumberKey = "BuildNumber", BranchKey = "GitBranch", GitCommitHashKey = "GitCommitHash";

    public const bool IsDebugBuild = false, IsUaBuild = false, IsChinaBuild = false;

    const string BuildInfoFileResourcePath = "jenkins_build_info";

    static readonly PerWorld<Dictionary<string, string>> buildInfoDictionary = new(Read);

    public static IReadOnlyDictionary<string, string> BuildInfoDictionary => buildInfoDictionary.Value;

    /// <summary>Empty for an unknown key, such as on a developer's machine.</summary>
    public static string GetInfoByKey(string key) => buildInfoDictionary.Value.GetValueOrDefault(key, "");

    static Dictionary<string, string> Read() => Assets.Load<TextAsset>(BuildInfoFileResourcePath) is { } file
        ? Newtonsoft.Json.JsonConvert.DeserializeObject<Dictionary<string, string>>(file.Text) ?? [] : [];
}
