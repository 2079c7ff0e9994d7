using Engine;

/// <summary>A developer tool's note of the template that a scene editor should open. The game doesn't read it.</summary>
public sealed class TemplatesAutoeditor : Component
{
    public const string FORCED_EDITING_LEVEL_NAME_KEY = "ForcedEditingLevel";

    public static void SetAutoeditingTemplate(string assetPath) => Preferences.SetString(FORCED_EDITING_LEVEL_NAME_KEY, assetPath);
}
