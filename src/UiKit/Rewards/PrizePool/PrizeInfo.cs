using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>An entry of a prize pool.</summary>
public interface IPrizeInfo
{
    string Id { get; }
    Sprite? Icon { get; }

    /// <summary>The template that shows the prize itself.</summary>
    SceneObject? PreviewObject { get; }
}

/// <summary>A prize with links to its assets. The pool doesn't load them: its user sets the two properties.</summary>
[Authored]
public class PrizeInfo : IPrizeInfo
{
    public string id = "";
    public AssetLink icon = new(), previewObject = new();

    public string Id => id;
    public Sprite? Icon { get; set; }
    public SceneObject? PreviewObject { get; set; }

    public static implicit operator PrizeInfo(string id) => new() { id = id };
}

/// <summary>A prize that content files name by its id alone.</summary>
[Authored]
public class SimplePrizeInfo : IPrizeInfo
{
    public string id = "";

    public string Id => id;
    public Sprite? Icon { get; set; }
    public SceneObject? PreviewObject { get; set; }
}
