using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>An effect's template and its name.</summary>
public interface IFxItem
{
    string FxKey { get; }

    SceneObject FxAsset { get; }
}

/// <summary>A list of effect entries for a template or a content file.</summary>
[Authored]
public class FxDatabase<T>
{
    [Authored] List<T> items = [];

    public List<T> Items => items;
}

public static class TesselEffectKeys
{
    public const string TesselFxGUIButtonClick = "TesselFxGUIButtonClick";
}
