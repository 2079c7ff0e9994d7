using Engine;

namespace Modules.General.HelperClasses;

/// <summary>
/// Base of singleton settings assets: the content file with the class's simple name, or else an instance with the defaults.
/// </summary>
/// <typeparam name="T">The deriving class itself.</typeparam>
public abstract class ScriptableSingleton<T> : SettingsAsset where T : ScriptableSingleton<T>, new()
{
    static readonly PerWorld<T?> cachedInstance = new(() => null);

    public static string FileName => typeof(T).Name;

    public static T Instance
    {
        get
        {
            if (Find() is { } found) return found;
            CustomDebug.LogWarning($"No instance of {FileName} found, using default values");
            return cachedInstance.Value = new T { Name = FileName };
        }
    }

    /// <summary>Whether the asset exists, or a default instance has replaced it already. It never creates one.</summary>
    public static bool DoesInstanceExist => Find() != null;

    static T? Find() => cachedInstance.Value ??= Assets.Load<T>(FileName);
}
