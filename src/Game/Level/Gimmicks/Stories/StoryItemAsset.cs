using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using Gameplay.Movable;
using Data = Gameplay.StoryItemCollectableObject.Data;

/// <summary>
/// The story that a level tells: an opening cartoon, items to carry and to collect, perhaps a cart, and a final scene of its
/// own. The room controller calls its hooks.
/// </summary>
public sealed class StoryItemAsset : ContentAsset
{
    /// <summary>The template of the opening cartoon; null for none.</summary>
    [Authored] public CartoonBubble? CartoonBubble;
    [Authored] public string CartoonBubbleAnimationID = "";

    /// <summary>The template of a cart that rolls ahead of the transport; null for none.</summary>
    [Authored] public MovableCart? Truck;
    [Authored] public ConstructionFinalSceneVariant? finalAnimation;
    [Authored] public StoryItemCollectableObject CollectableObjectTemplate = null!;

    /// <summary>What waits at the end of each stage. A stage without an entry has no collectable.</summary>
    [Authored] public List<Data> CollectableObjectsData = [];

    /// <summary>What the hero carries from the start.</summary>
    [Authored] public List<Data> ItemsAtStart = [];

    /// <summary>One for each stage; null where there is none.</summary>
    readonly List<StoryItemCollectableObject?> collectableObjectInstances = [];

    GameplaySession session = null!;
    ConstructionController constructionController = null!;
    MovableCart? cart;
    CartoonBubble? cartoonBubbleInstance;
    bool hasGivenStartItems, isRestart;

    /// <summary>The number of stages that earlier visits have passed.</summary>
    int passedStages;

    /// <summary>Called once, when the opening cartoon is over or cut short. May be null.</summary>
    public Action? CartoonFinishedCallback { get; set; }

    public ConstructionFinalSceneVariant? FinalAnimation => finalAnimation;

    /// <summary>The cartoon hangs under the hero, so it is gone after his first respawn.</summary>
    public bool HasCartoon => cartoonBubbleInstance != null;

    static CollectableItemsController? Strip => GameplayRoom.Current?.UI?.CollectableItems;

    /// <summary>Puts the story's objects into a level that has just been loaded.</summary>
    public void Instantiate(GameplaySession session, ConstructionController constructionController)
    {
        this.session = session;
        this.constructionController = constructionController;
        passedStages = session.Sublevel;
        InstantiateStartingCartoon();
        InstantiateCollectables();
        InstantiateCollectableItemSprites();
    }

    /// <summary>The hero and his transport have been placed on a stage.</summary>
    public void OnCharacterInit(CharController character, TransportController transport, SceneObject? waterPrefabVfx)
    {
        // The first placement too: a resumed session has collected items already.
        if (!hasGivenStartItems || isRestart) OnRestart(character);
        hasGivenStartItems = true;
        if (Truck == null) return;
        if (cart == null) cart = Instantiate(Truck, transport.Transform.Position, Quaternion.Identity, Transform);
        cart.Init(constructionController.CurrentStage!, transport, waterPrefabVfx);
    }

    /// <summary>The camera has arrived, and building begins.</summary>
    public void OnBeforeSublevel()
    {
        if (session.Sublevel != 1 || cartoonBubbleInstance == null) return;
        // The timer is not on the cartoon's object, where hiding would freeze it.
        TimerComponent.Create(SceneObject, cartoonBubbleInstance.ShowAnimation(CartoonBubbleAnimationID), EndCartoon);
    }

    public void OnCharacterStartsMovement() => EndCartoon();

    /// <summary>The transport has arrived: the stage's collectable flies to the hero.</summary>
    public void OnSublevelFinished(Transform cameraTransform, Transform transportTransform, CharController character)
    {
        int index = session.Sublevel - 1;
        if (collectableObjectInstances.ElementAtOrDefault(index) is not { } item) return;
        item.PlayCollectedAnimation(cameraTransform, transportTransform, () =>
        {
            Strip?.OnItemClaimed(index);
            if (character != null) Give(character, item.ItemData);
        });
    }

    public void OnCharacterDespawn()
    {
        if (cart != null) Destroy(cart.SceneObject);
        cart = null;
        isRestart = true;
    }

    static void Give(CharController character, Data data)
    {
        if (data.StorageType != Data.Storage.Inventory && data.MeshOriginal != null)
            character.GiveItem(Instantiate(data.MeshOriginal), data);
    }

    void InstantiateStartingCartoon()
    {
        if (CartoonBubble == null || GameplayRoom.Current?.Controller?.CharController is not { } hero) return;
        cartoonBubbleInstance = Instantiate(CartoonBubble, hero.Transform);
        cartoonBubbleInstance.Init();
    }

    void InstantiateCollectables()
    {
        for (int i = 0; i < constructionController.GetStagesCount(); i++)
            collectableObjectInstances.Add(CollectableObjectsData.ElementAtOrDefault(i) is { Enabled: true } data
                ? CollectableObjectTemplate.SpawnBetween(constructionController.GetStage(i)!, data, enabled: i >= passedStages)
                : null);
    }

    void InstantiateCollectableItemSprites()
    {
        if (Strip is not { } strip) return;
        strip.SceneObject.SetActive(true);
        strip.SetItems(GetCollectableIcons());
    }

    List<(Sprite? Icon, Sprite? Disabled)> GetCollectableIcons() =>
        collectableObjectInstances.ConvertAll(item => (item?.Icon, item?.IconDisabled));

    void GiveStartingItems(CharController character)
    {
        foreach (var data in ItemsAtStart) Give(character, data);
    }

    /// <summary>Gives him all that he should have by now; a collected item replaces a starting one in the same slot.</summary>
    void OnRestart(CharController character)
    {
        GiveStartingItems(character);
        foreach (var item in collectableObjectInstances.Take(Math.Max(passedStages, session.Sublevel - 1)))
            if (item != null) Give(character, item.ItemData);
    }

    void EndCartoon()
    {
        if (cartoonBubbleInstance != null) cartoonBubbleInstance.Hide();
        var onFinished = CartoonFinishedCallback;
        CartoonFinishedCallback = null;
        onFinished?.Invoke();
    }
}
