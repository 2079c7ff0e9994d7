using Engine;
using Modules.General.Native;

namespace Modules.CrossPromo;

/// <summary>Platform queries about other applications.</summary>
public static class CrossPromoUtils
{
    static readonly PerWorld<NativeClass> nativeClass = new(() => NativeClass.Find(NativeCrossPromoUtils.ClassName));

    /// <exception cref="ArgumentNullException">The identifier is null or empty.</exception>
    public static bool IsApplicationInstalled(string? identifier) => string.IsNullOrEmpty(identifier)
        ? throw new ArgumentNullException(nameof(identifier))
        : nativeClass.Value.Call<bool>(NativeCrossPromoUtils.IsInstalledMethod, identifier);
}

/// <summary>The native class behind <see cref="CrossPromoUtils"/>. A desktop has no registry of applications, so it keeps a list.</summary>
[NativeClassName(ClassName)]
public sealed class NativeCrossPromoUtils : NativeClass
{
    internal const string ClassName = "com.vantrel.crosspromo.CrossPromoUtils", IsInstalledMethod = "isApplicationInstalled";

    readonly HashSet<string> installed = [];

    public NativeCrossPromoUtils() => Add(IsInstalledMethod, args => (object)installed.Contains((string)args[0]!));

    /// <summary>The identifiers that count as installed; empty at first.</summary>
    public static HashSet<string> InstalledApplications => ((NativeCrossPromoUtils)Find(ClassName)).installed;
}
