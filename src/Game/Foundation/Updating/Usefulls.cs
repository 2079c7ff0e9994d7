using Engine;
using Engine.Rendering;

/// <summary>Pictures, assets and components that code finds by an identifier or by their class.</summary>
public sealed class Usefulls : SettingsAsset
{
    public sealed class UsefullContent
    {
        [Authored] string id = "";
        [Authored] EngineObject? content;

        public string ID => id;
        public EngineObject? Content => content;
    }

    public sealed class UsefullSprites
    {
        [Authored] string id = "";
        [Authored] Sprite? content;

        public string ID => id;
        public Sprite? Content => content;
    }

    public List<UsefullContent> Content = [];
    public List<UsefullSprites> Sprites = [];
    public List<Component> behaviours = [];

    /// <summary>What stands under the identifier, if it is a T.</summary>
    public T? GetMappedItem<T>(string id) where T : class => Content.Find(entry => entry.ID == id)?.Content as T;

    public Sprite? GetMappedSprite(string id) => Sprites.Find(entry => entry.ID == id)?.Content;

    public Sprite? GetMappedSprite(string id, string alternativeId) => GetMappedSprite(id) ?? GetMappedSprite(alternativeId);

    public T? GetBehaviour<T>() where T : class => behaviours.OfType<T>().FirstOrDefault();
}
