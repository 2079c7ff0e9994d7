using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The hero's cottage with its front taken off: one page for each storey, to be swiped up and down.</summary>
public sealed class CottageLayout
{
    /// <summary>From one page to the next. The storeys only meet at this distance, however high the screen is.</summary>
    public const float Storey = RoomShell.Height / Canvas.WorldScale;

    public CottageLayout(Transform screen)
    {
        Kit.Backdrop(screen, CottageOutside.Sky);
        Pager = Kit.Filling(Layering.Sheet(screen, "House", Layering.Controls), "Pager");
        Pager.AddComponent<Image>(image => image.Color = Color.Clear);
        Content = Kit.Group(Pager, "Content");
        Rooms = [.. RoomPlan.All.Select((plan, i) =>
            new RoomLayout(Kit.Group(Content, plan.Name).At(Anchors.Center, 0, i * Storey), plan))];
        CottageOutside.ShowGarden(Rooms[0].Model.Root);
        CottageOutside.ShowRoof(Rooms[^1].Model.Root);
        foreach (var room in Rooms) room.Model.Root.Lifted(Layering.Scenery);
        WorldCover.AddWithLight(screen);

        var header = Layering.Sheet(screen, "Header", Layering.Header);
        // The neighbours sink into dusk, from the beams to the edges of the screen.
        Fittings.Shade(header, Anchors.Top, -Storey / 2, .65f).AnchorMin = Anchors.Left;
        Fittings.Shade(header, Anchors.Bottom, -Storey / 2, .75f).AnchorMax = Anchors.Right;
        Currencies = new(header, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems, CurrencyBarLayout.Hammers);
        Close = Booth.CloseButton(header);
        var foot = Kit.Group(header, "Foot").At(Anchors.Bottom, 0, 72);
        var body = Kit.Group(foot, "Body");
        Offers = new(body, CurrencyBarLayout.Hammers);
        Income = new(body);
        FootAnimator = foot.SceneObject.AddEventAnimator("Popping");
    }

    public RectTransform Pager { get; }
    public RectTransform Content { get; }
    public IReadOnlyList<RoomLayout> Rooms { get; }

    public CurrencyBarLayout Currencies { get; }
    public Button Close { get; }

    /// <summary>These two share the place at the foot: the offers while a room is furnished, its income afterwards.</summary>
    public OfferLayout Offers { get; }
    public IncomeLayout Income { get; }

    /// <summary>Knows "Show" and "Hide".</summary>
    public Animator FootAnimator { get; }
}
