namespace Modules.Libraries;

/// <summary>Keeps real keys out of the repository: a setting "env:NAME" stands for that environment variable.</summary>
public static class Secret
{
    const string Prefix = "env:";

    /// <summary>The key that a setting holds or names; empty if the variable isn't set.</summary>
    public static string Resolve(string setting) =>
        setting.StartsWith(Prefix, StringComparison.Ordinal) ? Environment.GetEnvironmentVariable(setting[Prefix.Length..]) ?? "" : setting;
}
