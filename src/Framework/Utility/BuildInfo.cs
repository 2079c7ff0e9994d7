using Engine;

namespace Modules.General.HelperClasses;

/// <summary>The build number, branch and commit, from a text resource that the build server writes.</summary>
public static class BuildInfo
{
    public const string BuildNumberKey = "BuildNumber";
    public const string BranchKey = "GitBranch";
    public const string GitCommitHashKey = "GitCommitHash";

    public const bool IsDebugBuild = false;
    public const bool IsUaBuild = false;
    public const bool IsChinaBuild = false;

    const string BuildInfoFileResourcePath = "jenkins_build_info";

    static readonly PerWorld<Dictionary<string, string>> buildInfoDictionary = new(Read);

    public static IReadOnlyDictionary<string, string> BuildInfoDictionary => buildInfoDictionary.Value;

    /// <summary>Empty for an unknown key, such as on a developer's machine.</summary>
    public static string GetInfoByKey(string key) => buildInfoDictionary.Value.GetValueOrDefault(key, "");

    static Dictionary<string, string> Read() => Assets.Load<TextAsset>(BuildInfoFileResourcePath) is { } file
        ? Newtonsoft.Json.JsonConvert.DeserializeObject<Dictionary<string, string>>(file.Text) ?? [] : [];
}
