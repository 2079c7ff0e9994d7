using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>Maps from ids to sprites and assets, and a list of shared templates. Each entry is loaded on first use.</summary>
public sealed class Usefulls : SettingsAsset
{
    public sealed class UsefullContent
    {
        [Authored] string id = "";
        [Authored] AssetLink content = new();

        public string ID => id;
        public EngineObject? Content => content.GetAsset();
    }

    public sealed class UsefullSprites
    {
        [Authored] string id = "";
        [Authored] AssetLink content = new();

        public string ID => id;
        public Sprite? Content => content.GetSprite();
    }

    public List<UsefullContent> Content = [];
    public List<UsefullSprites> Sprites = [];

    /// <summary>Templates with the wanted component on their root.</summary>
    public List<AssetLink> behaviours = [];

    /// <summary>The asset with that id; null if there is none or it is no T.</summary>
    public T? GetMappedItem<T>(string id) where T : class => Content.Find(entry => entry.ID == id)?.Content as T;

    public Sprite? GetMappedSprite(string id) => Sprites.Find(entry => entry.ID == id)?.Content;

    public Sprite? GetMappedSprite(string id, string alternativeId) => GetMappedSprite(id) ?? GetMappedSprite(alternativeId);

    public T? GetBehaviour<T>() where T : class
    {
        foreach (var link in behaviours) if ((link.GetAsset() as SceneObject)?.GetComponent<T>() is { } found) return found;
        return null;
    }
}
