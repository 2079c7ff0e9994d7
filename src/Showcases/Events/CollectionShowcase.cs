/*
 * Shows a grid of owned items of which one is active at a time. Build fills the layout, creates an
 * item for each entry of owned and links their select buttons, so that a click on one switches off
 * the others.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>A collection to choose from; its video button leads to the wait for the next.</summary>
public sealed class CollectionShowcase : Showcase
{
    static readonly (string Icon, bool IsPremium)[] owned =
    [
        ("artifact-acorn", false), ("artifact-compass", false), ("artifact-cup", true), ("artifact-cookie", false),
        ("artifact-lantern", true), ("cart-kettle", false), ("cart-wheel", false),
    ];

    public override void Build()
    {
        EventMock.AddCamp();
        var collection = new CollectionLayout(EventMock.NewScreen());
        collection.Title.Text = "TREASURES";
        collection.CooldownTime.Text = "05:59:59";
        collection.Icon.Show("chest");
        collection.Video.rewardButton!.Clicked += () =>
        {
            collection.Video.SceneObject.SetActive(false);
            collection.Cooldown.SetActive(true);
        };
        // ToList creates the layouts once; a lazy query would build new ones each time it is
        // walked, and the click handlers need this same list.
        var items = owned.Select(thing => new CollectionItemLayout(collection.Items)).ToList();
        foreach (var (item, (icon, isPremium)) in items.Zip(owned))
        {
            item.Icon.Show(icon);
            item.Active.Premium.SetActive(isPremium);
            item.Inactive.Premium.SetActive(isPremium);
            item.Select.Clicked += () => items.ForEach(other => other.Active.Main.SetActive(other == item));
        }
        // Selects the second item through its own handler, so this must follow the wiring above.
        items[1].Select.Click();
    }
}
