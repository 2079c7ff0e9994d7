using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the collections screen and of its cards.</summary>
sealed class CollectionsContent : ContentModule
{
    const string Card = "Pack/CollectionsItem";

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<CollectionsScreen>(UiScreenType.Collections, BuildScreen);
        Assets.Register(Card, BuildCard);
    }

    static void BuildScreen(CollectionsScreen screen)
    {
        var layout = new CollectionLayout(screen.Transform);
        screen.container = layout.Items;
        screen.itemPrefab = Assets.Load<CollectionsItem>(Card)!;
        screen.closeButton = layout.Close;
        screen.title = layout.Title;
        screen.icon = layout.Icon;
        screen.rvButton = layout.Video;
        screen.cooldownButton = layout.Cooldown;
        screen.cooldownText = layout.CooldownTime;
        UiItemTemplate.MarkAsClose(layout.Close);
        UiItemTemplate.AddSound(screen, "WindowOpen", UiSoundTriggerType.OnEnable);
    }

    static SceneObject BuildCard()
    {
        var layout = new CollectionItemLayout();
        UiItemTemplate.AddSound(layout.Select, "Tab");
        return layout.Root.AddComponent<CollectionsItem>(card =>
        {
            card.icons = [layout.Icon];
            card.selectButton = layout.Select;
            card.activeBackgrounds = layout.Active;
            card.inactiveBackgrounds = layout.Inactive;
        }).SceneObject;
    }
}
