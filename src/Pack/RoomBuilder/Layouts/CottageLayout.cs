using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The hero's cottage as a cutaway: one page for each storey, swiped up and down.</summary>
public sealed class CottageLayout
{
    /// <summary>The distance between two pages. The storeys meet only at this distance, whatever the screen's height.</summary>
    public const float Storey = RoomShell.Height / Canvas.WorldScale;

    const float UpperGradientAlpha = .65f, LowerGradientAlpha = .75f, FooterY = 72;

    public CottageLayout(Transform screen)
    {
        Kit.Backdrop(screen, CottageOutside.Sky);
        Pager = Kit.Filling(SortingOrders.AddCanvas(screen, "House", SortingOrders.Controls), "Pager").AddHitArea();
        // The rooms' models are not clipped, so their shutters must also reach into the margins of a tall window.
        Pager.AddComponent<RectMask>(mask => mask.Bleeds = true);
        Content = Kit.Group(Pager, "Content");
        Rooms = [.. RoomPlan.All.Select((plan, index) =>
            new RoomLayout(Kit.Group(Content, plan.Name).At(Anchors.Center, 0, index * Storey), plan))];
        CottageOutside.ShowGarden(Rooms[0].Model.Root);
        CottageOutside.ShowRoof(Rooms[^1].Model.Root);
        foreach (var room in Rooms) room.Model.Root.SortedAt(SortingOrders.Scenery);
        WorldCover.AddWithLight(screen);

        var hud = SortingOrders.AddCanvas(screen, "Header", SortingOrders.Header);
        // These darken the neighbouring rooms, from the current room's beams to the edges of the screen.
        LayoutParts.EdgeGradient(hud, Anchors.Top, -Storey / 2, UpperGradientAlpha).AnchorMin = Anchors.Left;
        LayoutParts.EdgeGradient(hud, Anchors.Bottom, -Storey / 2, LowerGradientAlpha).AnchorMax = Anchors.Right;
        Currencies = new(hud, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems, CurrencyBarLayout.Hammers);
        Close = Booth.CloseButton(hud);
        var footer = Kit.Group(hud, "Foot").At(Anchors.Bottom, 0, FooterY);
        var body = Kit.Group(footer, "Body");
        Offers = new(body, CurrencyBarLayout.Hammers);
        Income = new(body);
        FooterAnimator = footer.SceneObject.AddEventAnimator("Popping");
    }

    public RectTransform Pager { get; }
    public RectTransform Content { get; }
    public IReadOnlyList<RoomLayout> Rooms { get; }

    public CurrencyBarLayout Currencies { get; }
    public Button Close { get; }

    /// <summary>These two share the footer: the offers while a room is furnished, its income afterwards.</summary>
    public OfferLayout Offers { get; }
    public IncomeLayout Income { get; }

    /// <summary>Triggers: "Show" and "Hide".</summary>
    public Animator FooterAnimator { get; }
}
