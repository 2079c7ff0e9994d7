using Modules.General.HelperClasses;

namespace ColorSchemeEditor;

/// <summary>The settings asset with the first-generation schemes. Edits last for the run; nothing writes them to its file.</summary>
public sealed class ColorSchemeStorage : ScriptableSingleton<ColorSchemeStorage>
{
    public List<ColorScheme> schemes = [];

    /// <summary>-1 without schemes.</summary>
    public static int GetMaxSchemeId => Instance.schemes.Select(scheme => scheme.SchemeId).DefaultIfEmpty(-1).Max();

    public List<ColorScheme> Schemes => schemes;
}
