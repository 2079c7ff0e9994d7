using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The template of the room builder's screen: the hero's cottage, with a page for each of the <see cref="RoomPlan"/>s.</summary>
sealed class CottageContent : ContentModule
{
    /// <summary>The currencies of the bar, in the order of its purses.</summary>
    static readonly string[] currencies = [CurrencyKeys.Soft, CurrencyKeys.Hard, CurrencyKeys.Hammers];

    static Shader Gloom => field ??= Shader.Add("Interface Gloom", "Gloom.frag", "Interface.vert", typeof(CottageContent).Assembly);

    public override void Register() => UiItemTemplate.RegisterScreen<UiBuilderScreen>(UiScreenType.Builder2D, Build);

    public override void Check(ContentReport report)
    {
        const int MostUpgrades = 99;
        if (!BuilderSettingsHub.DoesInstanceExist) return;
        var settings = BuilderSettingsHub.Instance;
        var plans = RoomPlan.All;

        if (!settings.rooms.roomsData.Keys.Order().SequenceEqual(Enumerable.Range(0, plans.Count)))
            Report($"The cottage needs the rooms 0 to {plans.Count - 1}.", "roomsData");
        foreach (var room in settings.rooms.roomsData.Values) CheckAmount(room.passiveCurrencyData, room.roomName);

        foreach (string key in plans.SelectMany(static plan => plan.Furniture, static (_, thing) => thing.Key))
        {
            if (!settings.objects.objects.TryGetValue(key, out var data)) Report($"The object \"{key}\" has no entry.", "objects");
            else if (data.needUpgrades is < 1 or > MostUpgrades) Report($"\"{key}\" must need 1 to {MostUpgrades} upgrades.", key);
            else CheckAmount(data.completeReward, key);
        }
        foreach (var plan in plans.Where(plan => settings.Visual.GetPreviewIcon(plan.Resident.RewardId) == null))
            Report($"The resident \"{plan.Resident.RewardId}\" has no preview icon.", "previewIconsData");
        if (!plans[0].Furniture.Any(thing => thing.Key == settings.Visual.TutorialObjectKey))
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
        screen.proposalAnimationHandler = screen.AddComponent<ProposalAnimationHandler>(foot => foot.mainAnimator = layout.FootAnimator);
    }

    static UiBuilderSwipe AddPager(CottageLayout layout) => layout.Pager.AddComponent<UiBuilderSwipe>(pager =>
    {
        const float StartSlope = 2.4f;
        layout.Content.AddComponent<RoomLayoutHelper>();
        pager.Content = layout.Content;
        pager.swipeType = BuilderSwipeType.Vertical;
        pager.maskContent = false;
        pager.ease = new Curve(new CurveKey(0, 0, StartSlope, StartSlope), new CurveKey(1, 1));

        // Players with a mouse pull slowly, and expect the page to turn all the same.
        pager.swipeTime = float.PositiveInfinity;
    });

    static HammerBuilderProposeButton AddOffers(OfferLayout layout) => layout.Root.AddComponent<HammerBuilderProposeButton>(offers =>
    {
        offers.rootObject = layout.Root.SceneObject;
        offers.currencyButton = layout.Purchase;
        offers.currencyPriceText = layout.Price;
        offers.spendCurrencyRewardData = Hammers(layout.PurchaseAmount, layout.PurchaseIcon);
        offers.rewardedVideoButton = layout.Video;
        offers.enabledRewardedVideoObject = layout.Ready.SceneObject;
        offers.rewardedVideoCurrencyData = Hammers(layout.VideoAmount, layout.VideoIcon);
        offers.disabledVideoRewardObject = layout.Waiting.SceneObject;
        offers.timerText = layout.WaitingTime;

        static UiCurrencyData Hammers(Label amount, Image icon) =>
            new() { currencyType = CurrencyKeys.Hammers, text = amount, iconTransform = icon.Transform };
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
        income.availableRewardButtonInfo = InfoOf(layout.Available);
        income.unavailableRewardButtonInfo = InfoOf(layout.Unavailable);
        income.progressBarAnimation.duration = EmptyingSeconds;

        static RewardButtonInfo InfoOf(IncomeLayout.Look look) =>
            new() { rootObject = look.Root, progressBarImage = look.Fill, rewardAmountText = look.Amount };
    });

    static void AddRoom(RoomLayout layout, Material gloom) => layout.Page.AddComponent<BuilderRoom>(room =>
    {
        for (int i = 0; i < layout.Buttons.Count; i++) AddThing(layout, i);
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

    static void AddThing(RoomLayout room, int index)
    {
        var plan = room.Plan.Furniture[index];
        var button = room.Buttons[index];
        var skeleton = room.Model.Furniture[index];
        var place = button.Animator.SceneObject;
        skeleton.AddComponent<ClipSounds>();
        ButtonSound.AddTo(button.Button);

        var controller = place.AddComponent<BuyController>(made =>
        {
            made.controllerAnimator = button.Animator;
            made.controllerButton = button.Button;
            made.fillImage = button.Fill;
            made.progressText = button.Count;
            made.tutorialRoot = button.Finger;
        });
        var motion = place.AddComponent<UpgradableObjectAnimationHandler>(made =>
        {
            made.buyController = controller;
            made.showAnimationInfo = [new() { skeletonGraphic = skeleton, animationName = "Show" }];
            made.idleAnimationInfo = [new() { skeletonGraphic = skeleton, animationName = plan.Idle }];
            made.objectsToDisableAfterComplete = [room.Cobwebs];
        });
        place.AddComponent<UiUpgradableObject>(made =>
        {
            made.objectKey = plan.Key;
            made.animationHandler = motion;
        });
    }

    static void AddResident(RoomLayout room)
    {
        var place = room.ResidentPlace;
        var skeleton = room.Model.Resident.Skeleton;
        ButtonSound.AddTo(room.PreviewButton);

        var motion = place.AddComponent<SkinObjectAnimationHandler>(made =>
        {
            made.previewAnimator = room.PreviewAnimator;
            made.previewButton = room.PreviewButton;
            made.skinAnimation = skeleton;
            made.showAnimation = "Show";
            made.idleAnimation = "Idle";

            // A puppet is seen only while its skeleton is enabled.
            made.isContainsAdditionalAnimation = true;
        });
        place.AddComponent<UiSkinObject>(made =>
        {
            made.previewImage = room.PreviewIcon;
            made.contentRewardId = room.Plan.Resident.RewardId;
            made.animationHandler = motion;
            made.appearVfxRoot = place;
            made.vfxCreators = [new() { skeletonGraphic = skeleton, eventName = "Act", fxRoot = place, isLoop = true }];
        });
    }
}
