using Art.Events;
using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The template of the room builder's screen: the hero's cottage, with a page for each of the <see cref="RoomPlan"/>s.</summary>
sealed class CottageContent : ContentModule
{
    /// <summary>The currencies of the bar, in the order of its counters.</summary>
    static readonly string[] currencies = [CurrencyKeys.Soft, CurrencyKeys.Hard, CurrencyKeys.Hammers];

    static Shader Gloom => field ??= Shader.Add("Interface Gloom", "Gloom.frag", "Interface.vert", typeof(CottageContent).Assembly);

    public override void Register() => UiItemTemplate.RegisterScreen<UiBuilderScreen>(UiScreenType.Builder2D, Build);

    public override void Check(ContentReport report)
    {
        const int MaxUpgrades = 99;
        if (!BuilderSettingsHub.DoesInstanceExist) return;
        var settings = BuilderSettingsHub.Instance;
        var plans = RoomPlan.All;

        if (!settings.rooms.roomsData.Keys.Order().SequenceEqual(Enumerable.Range(0, plans.Count)))
            Report($"The cottage needs the rooms 0 to {plans.Count - 1}.", "roomsData");
        foreach (var room in settings.rooms.roomsData.Values) CheckAmount(room.passiveCurrencyData, room.roomName);

        foreach (string key in plans.SelectMany(static plan => plan.Furniture, static (_, item) => item.Key))
        {
            if (!settings.objects.objects.TryGetValue(key, out var data)) Report($"The object \"{key}\" has no entry.", "objects");
            else if (data.needUpgrades is < 1 or > MaxUpgrades) Report($"\"{key}\" must need 1 to {MaxUpgrades} upgrades.", key);
            else CheckAmount(data.completeReward, key);
        }
        foreach (var plan in plans.Where(plan => settings.Visual.GetPreviewIcon(plan.Resident.RewardId) == null))
            Report($"The resident \"{plan.Resident.RewardId}\" has no preview icon.", "previewIconsData");
        if (!plans[0].Furniture.Any(item => item.Key == settings.Visual.TutorialObjectKey))
            Report("The tutorial's object must stand in the first room.", "tutorialObjectKey");

        void CheckAmount(CurrencyData data, string owner)
        {
            if (data.amount < 1 || !currencies.Contains(data.currencyKey))
                Report($"\"{owner}\" must pay at least 1 of {string.Join(", ", currencies)}.", owner);
        }

        void Report(string problem, string near) => report.Add(BuilderSettingsHub.FileName, problem, near);
    }

    static void Build(UiBuilderScreen screen)
    {
        var layout = new CottageLayout(screen.Transform);
        var gloom = new Material(Gloom, "Gloom");
        foreach (var room in layout.Rooms) AddRoom(room, gloom);
        screen.FillRooms();
        screen.uiCurrencyHud = layout.Currencies.AddHud(currencies);
        screen.closeButton = layout.Close;
        screen.uiBuilderSwipe = AddPager(layout);
        screen.proposeButton = AddOffers(layout.Offers);
        screen.rewardProposal = AddIncome(layout.Income);
        screen.proposalAnimationHandler =
            screen.AddComponent<ProposalAnimationHandler>(handler => handler.mainAnimator = layout.FooterAnimator);
    }

    static UiBuilderSwipe AddPager(CottageLayout layout) => layout.Pager.AddComponent<UiBuilderSwipe>(pager =>
    {
        const float StartSlope = 2.4f;
        layout.Content.AddComponent<RoomLayoutHelper>();
        pager.Content = layout.Content;
        pager.swipeType = BuilderSwipeType.Vertical;
        pager.ease = new Curve(new CurveKey(0, 0, StartSlope, StartSlope), new CurveKey(1, 1));

        // Players with a mouse pull slowly, and expect the page to turn all the same.
        pager.swipeTime = float.PositiveInfinity;
    });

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

    static BuilderRewardProposal AddIncome(IncomeLayout layout) => layout.Root.AddComponent<BuilderRewardProposal>(income =>
    {
        // Long enough to see the gems arrive before the pager moves on.
        const float EmptyingSeconds = .9f;
        income.rootObject = layout.Root.SceneObject;
        income.claimButton = layout.Collect;
        income.currencyRewardRoot = layout.Gem;
        income.perHourRewardCountText = layout.PerHour;
        income.perHourRewardCountTextObject = layout.PerHourRoot;
        income.availableRewardButtonInfo = layout.Available;
        income.unavailableRewardButtonInfo = layout.Unavailable;
        income.progressBarAnimation.duration = EmptyingSeconds;
    });

    static void AddRoom(RoomLayout layout, Material gloom) => layout.Page.AddComponent<BuilderRoom>(room =>
    {
        for (int i = 0; i < layout.Buttons.Count; i++) AddUpgradableObject(layout, i);
        AddResident(layout);
        layout.Animator.AddComponent<ClipSounds>();
        room.FillData();
        room.bodyRectTransform = layout.Body;
        room.progressFillImage = layout.Progress;
        room.alphaGradient = gloom;
        room.glassImage = layout.Glass;
        room.mainAnimator = layout.Animator;
        room.roomNameLabel = layout.Name;
    });

    static void AddUpgradableObject(RoomLayout room, int index)
    {
        var plan = room.Plan.Furniture[index];
        var button = room.Buttons[index];
        var skeleton = room.Model.Furniture[index];
        var root = button.Animator.SceneObject;
        skeleton.AddComponent<ClipSounds>();
        ButtonSound.AddTo(button.Button);

        var controller = root.AddComponent<BuyController>(created =>
        {
            created.controllerAnimator = button.Animator;
            created.controllerButton = button.Button;
            created.fillImage = button.Fill;
            created.progressText = button.Count;
            created.tutorialRoot = button.Hand;
        });
        var handler = root.AddComponent<UpgradableObjectAnimationHandler>(created =>
        {
            created.buyController = controller;
            created.showAnimationInfo = [new() { skeletonGraphic = skeleton, animationName = "Show" }];
            created.idleAnimationInfo = [new() { skeletonGraphic = skeleton, animationName = plan.Idle }];
            created.objectsToDisableAfterComplete = [room.Cobwebs];
        });
        root.AddComponent<UiUpgradableObject>(created =>
        {
            created.objectKey = plan.Key;
            created.animationHandler = handler;
        });
    }

    static void AddResident(RoomLayout room)
    {
        var root = room.ResidentRoot;
        var skeleton = room.Model.Resident.Skeleton;
        ButtonSound.AddTo(room.PreviewButton);

        var handler = root.AddComponent<SkinObjectAnimationHandler>(created =>
        {
            created.previewAnimator = room.PreviewAnimator;
            created.previewButton = room.PreviewButton;
            created.skinAnimation = skeleton;
            created.showAnimation = "Show";
            created.idleAnimation = "Idle";

            // A puppet is seen only while its skeleton is enabled.
            created.isContainsAdditionalAnimation = true;
        });
        root.AddComponent<UiSkinObject>(created =>
        {
            created.previewImage = room.PreviewIcon;
            created.contentRewardId = room.Plan.Resident.RewardId;
            created.animationHandler = handler;
            created.appearVfxRoot = root;
            created.vfxCreators = [new() { skeletonGraphic = skeleton, eventName = "Act", fxRoot = root, isLoop = true }];
        });
    }
}
