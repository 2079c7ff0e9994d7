using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>
/// The template of the room builder's screen: the hero's cottage as a cutaway, with a page for each of the <see cref="RoomPlan"/>s,
/// swiped up and down.
/// </summary>
static class CottageTemplate
{
    /// <summary>The distance between two pages. The storeys meet only at this distance, whatever the screen's height.</summary>
    public const float Storey = RoomShell.Height / Canvas.WorldScale;

    static Shader Gloom => field ??= Shader.Add("Interface Gloom", "Gloom.frag", "Interface.vert", typeof(CottageTemplate).Assembly);

    /// <summary>The currencies of the bar, in the order of its counters.</summary>
    public static string[] Currencies => [CurrencyKeys.Soft, CurrencyKeys.Hard, CurrencyKeys.Hammers];

    public static void Build(UiBuilderScreen screen)
    {
        Kit.Backdrop(screen.Transform, CottageOutside.Sky);
        screen.uiBuilderSwipe = AddPager(SortingOrders.AddCanvas(screen.Transform, "House", SortingOrders.Controls));
        AddRooms(screen.uiBuilderSwipe.Content!);
        screen.FillRooms();
        WorldCover.AddWithLight(screen.Transform);

        var header = SortingOrders.AddCanvas(screen.Transform, "Header", SortingOrders.Header);
        AddGradients(header);
        screen.uiCurrencyHud = new CurrencyBarLayout(header, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems, CurrencyBarLayout.Hammers)
            .AddHud(Currencies);
        screen.closeButton = Booth.CloseButton(header);
        AddFooter(screen, header);
    }

    static UiBuilderSwipe AddPager(RectTransform house)
    {
        const float StartSlope = 2.4f;
        var root = Kit.Filling(house, "Pager").AddHitArea();
        // The rooms' models are not clipped, so their shutters must also reach into the margins of a tall window.
        root.AddComponent<RectMask>(mask => mask.Bleeds = true);
        return root.AddComponent<UiBuilderSwipe>(pager =>
        {
            pager.Content = Kit.Group(root, "Content");
            pager.Content.AddComponent<RoomLayoutHelper>();
            pager.swipeType = BuilderSwipeType.Vertical;
            pager.ease = new Curve(new CurveKey(0, 0, StartSlope, StartSlope), new CurveKey(1, 1));

            // Players with a mouse pull slowly, and expect the page to turn all the same.
            pager.swipeTime = float.PositiveInfinity;
        });
    }

    static void AddRooms(RectTransform pages)
    {
        var gloom = new Material(Gloom, "Gloom");
        List<RoomModel> models = [.. RoomPlan.All.Select((plan, index) =>
            RoomTemplate.Add(Kit.Group(pages, plan.Name).At(Anchors.Center, 0, index * Storey), plan, gloom))];
        CottageOutside.ShowGarden(models[0].Root);
        CottageOutside.ShowRoof(models[^1].Root);
        foreach (var model in models) model.Root.SortedAt(SortingOrders.Scenery);
    }

    /// <summary>These darken the neighbouring rooms, from the current room's beams to the edges of the screen.</summary>
    static void AddGradients(RectTransform header)
    {
        const float UpperAlpha = .65f, LowerAlpha = .75f;
        LayoutParts.EdgeGradient(header, Anchors.Top, -Storey / 2, UpperAlpha).AnchorMin = Anchors.Left;
        LayoutParts.EdgeGradient(header, Anchors.Bottom, -Storey / 2, LowerAlpha).AnchorMax = Anchors.Right;
    }

    /// <summary>The offers while a room is furnished, its income afterwards.</summary>
    static void AddFooter(UiBuilderScreen screen, RectTransform header)
    {
        const float Y = 72;
        var footer = Kit.Group(header, "Foot").At(Anchors.Bottom, 0, Y);
        var body = Kit.Group(footer, "Body");
        screen.proposeButton = AddOffers(new(body, CurrencyBarLayout.Hammers));
        screen.rewardProposal = IncomeTemplate.Add(body);
        screen.proposalAnimationHandler = screen.AddComponent<ProposalAnimationHandler>(handler =>
            handler.mainAnimator = footer.SceneObject.AddEventAnimator("Popping"));
    }

    static HammerBuilderProposeButton AddOffers(OfferLayout layout) => layout.Root.AddComponent<HammerBuilderProposeButton>(offers =>
    {
        offers.rootObject = layout.Root.SceneObject;
        offers.currencyButton = layout.Purchase;
        offers.currencyPriceText = layout.Price;
        offers.spendCurrencyRewardData = Hammers(layout.PurchaseGoods);
        offers.rewardedVideoButton = layout.Video;
        offers.enabledRewardedVideoObject = layout.Ready.SceneObject;
        offers.rewardedVideoCurrencyData = Hammers(layout.VideoGoods);
        offers.disabledVideoRewardObject = layout.Cooldown.SceneObject;
        offers.timerText = layout.CooldownTime;

        static UiCurrencyData Hammers(OfferLayout.Goods goods) =>
            new() { currencyType = CurrencyKeys.Hammers, text = goods.Amount, iconTransform = goods.Icon.Transform };
    });
}
