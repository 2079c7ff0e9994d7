using Engine;

namespace Modules.General.HelperClasses;

/// <summary>Settings that exist once: the content file that bears the class's simple name, or the built-in defaults.</summary>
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

    /// <summary>Whether there is such a file (or the defaults took its place already). It never makes anything.</summary>
    public static bool DoesInstanceExist => Find() != null;

    static T? Find() => cachedInstance.Value ??= Assets.Load<T>(FileName);
}
