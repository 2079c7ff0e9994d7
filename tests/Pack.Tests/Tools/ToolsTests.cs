using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit.FlowKit.Tessel;
using BuilderFormat = Modules.UiKit.FlowKit.Tessel.Builder.FloatExtension;
using Timer = Modules.UiKit.FlowKit.Tessel.Timer;

namespace Pack.Tests;

public sealed class ToolsTests : WorldTest
{
    readonly Canvas canvas;

    public ToolsTests() => canvas = Canvas.Make("Screen");

    [Fact]
    public void DescriptionsRunBackwardsLoopAndReadTheirStartLate()
    {
        var values = new List<float>();
        new FactorAnimation { endValue = 1, duration = .5f, delay = .2f }.Play(values.Add, this, isReversed: true);
        var looping = new FactorAnimation { loop = true };
        looping.SetupData(new FactorAnimation { duration = .1f });
        looping.Play(_ => { }, this, callback: () => Assert.Fail("A loop never completes."));
        float lowest = float.MaxValue;
        var number = new NumberAnimation { endValue = 9, duration = .3f, delay = .1f };
        number.Play(value => lowest = MathF.Min(lowest, value), this);
        number.SetupBeginValue(5);
        Play(1);
        Assert.Equal(1, values[0], .02f);
        Assert.Equal(0, values[^1]);
        Assert.Equal(5, lowest, .1f);
    }

    [Fact]
    public void TheBarEndsAtTheNewestAmountAndOutlivesAnotherBar()
    {
        var store = DataStateService.Instance;
        store.Set(CurrencyKeys.Hard, 100);
        var bar = AddBar();
        AddBar().SetActive(false);
        bar.delayBeforeCurrencyUpdate = .2f;
        var text = bar.currencyData[0].currencyCountText;

        int last = 100;
        for (int frame = 0; frame < 90; frame++)
        {
            if (frame is 0 or 20) store.Set(CurrencyKeys.Hard, frame == 0 ? 250 : 400);
            Play();
            Assert.InRange(int.Parse(text.Text), last, frame < 10 ? 100 : 400);
            last = int.Parse(text.Text);
        }
        Assert.Equal(400, last);

        store.Set(CurrencyKeys.Hard, 1500);
        bar.Show();
        Assert.Equal("1.5K", text.Text);
        bar.Hide();
        Play(1);
        Assert.Equal(0, bar.canvasGroup!.Alpha);

        UiCurrencyHud AddBar() => new CurrencyBarLayout(canvas.Transform, CurrencyBarLayout.Gems).AddHud(CurrencyKeys.Hard);
    }

    [Fact]
    public void TheBarShowsASavedAmountAtOnce()
    {
        Preferences.SetInt(CurrencyKeys.Hard, 500);
        var bar = new CurrencyBarLayout(canvas.Transform, CurrencyBarLayout.Gems).AddHud(CurrencyKeys.Hard);
        Play(.1f);
        Assert.Equal("500", bar.currencyData[0].currencyCountText.Text);
    }

    [Theory]
    [InlineData(.1f, 9.9f)]
    [InlineData(0, 0)]
    public void AListGivesWayAtItsEdgeByItsFactor(float factor, float expected)
    {
        var list = AddList();
        list.elasticRubberFactor = factor;
        Drag(Center, [new(0, -20), new(0, -120)], release: false);
        World.Advance(0);
        Assert.Equal(-expected, list.content!.AnchoredPosition.Y, .05f);
        Assert.True(float.IsFinite(list.velocity.Y));
    }

    [Theory]
    [InlineData(RubberScrollRect.ScrollbarVisibility.Permanent, 500, true, 600)]
    [InlineData(RubberScrollRect.ScrollbarVisibility.AutoHide, 500, false, 600)]
    [InlineData(RubberScrollRect.ScrollbarVisibility.AutoHideAndExpandViewport, 500, false, 600)]
    [InlineData(RubberScrollRect.ScrollbarVisibility.AutoHideAndExpandViewport, 3000, true, 575)]
    public void AScrollBarShowsAndTakesRoomByItsMode(RubberScrollRect.ScrollbarVisibility mode, float height, bool isShown, float viewWidth)
    {
        var list = AddList();
        list.viewport = Kit.Filling(list.Transform, "Viewport");
        list.content!.Height = height;
        list.verticalScrollbar = Kit.Group(list.Transform, "Bar", 20, 1000).AddComponent<Scrollbar>();
        list.verticalScrollbarVisibility = mode;
        list.verticalScrollbarSpacing = 5;
        Play(.1f);
        Assert.Equal((isShown, viewWidth), (list.verticalScrollbar.IsActive, list.viewport.Width));
    }

    [Fact]
    public void SnappingBringsAnElementToTheViewsOriginAndNotifiesListeners()
    {
        var list = AddList();
        var helper = new RubberScrollHelper(list, canvas);
        list.content!.Anchor(Anchors.Center, Anchors.Center, Anchors.Center).SizeDelta = new(600, 3000);
        var element = Kit.Group(list.content, "Element").At(Anchors.Center, 0, -700);
        Play();
        var positions = new List<Vector2>();
        helper.AddOnValueChangedCallback(positions.Add);
        list.content.AnchoredPosition = helper.GetSnapPosition(element).AsVector2();
        Play();
        Assert.Equal(0, helper.GetElementViewPosition(element).Y, .1f);

        helper.RemoveOnValueChangedCallback(positions.Add);
        list.verticalNormalizedPosition = 1;
        Play();
        Assert.Equal(.15f, Assert.Single(positions).Y, .001f);
    }

    [Fact]
    public void AKilledScrollGivesTheListBack()
    {
        var list = AddList();
        new RubberScrollHelper(list, canvas).Scroll(default, new(0, 500, 0), new() { duration = 1 }, this);
        Play(.3f);
        Assert.False(list.Enabled);
        Tweens.Kill(this);
        Assert.True(list.Enabled);
    }

    [Theory]
    [InlineData(30, 1)]
    [InlineData(300, 0)]
    public void AButtonInAListClicksIfTheDragEndsOnIt(float distance, int expectedClicks)
    {
        var list = AddList();
        var trigger = list.AddComponent<EventTrigger>(made => made.Kinds = [EventKind.BeginDrag, EventKind.Drag, EventKind.EndDrag]);
        var button = Kit.Button(list.Transform, "Claim", width: 200, height: 200);
        int clicks = 0;
        button.Clicked += () => clicks++;
        new ScrollRectButtonsHolder(new RubberScrollHelper(list, canvas, trigger), [new ListButton(button)]).Initialize();
        Drag(Center, [new(0, 20), new(0, distance)], release: true);
        Assert.Equal(expectedClicks, clicks);
    }

    [Fact]
    public void ABlendAtOnceStopsTheRunningOne()
    {
        var caption = RectTransform.Make("Caption", canvas.Transform).AddComponent<Image>();
        var blend = BlendImage.AddTo(RectTransform.Make("Icon", canvas.Transform).AddComponent<Image>(), caption);
        blend.CreateTextureComponent(new() { endValue = 1, duration = 1 }, null, null, new() { endValue = Color.Black, duration = 1 });
        blend.TextureBlender!.Initialize();
        blend.TextureBlender.BlendToSecond();
        Play(.5f);
        Assert.InRange(caption.Color.R, .1f, .9f);
        blend.TextureBlender.BlendToFirst(isImmediately: true);
        Play(1);
        Assert.Equal(Color.White, caption.Color);
    }

    [Fact]
    public void AShakerDisabledBeforeItsStartStaysWhereItIs()
    {
        var shaker = new SceneObject("Hero").AddComponent<Shaker>();
        shaker.Transform.Position = new(5, 6, 0);
        shaker.Enabled = false;
        Assert.Equal(new(5, 6, 0), shaker.Transform.Position);
    }

    [Fact]
    public void ASkeletonEventReplacesTheEffectAtItsBone()
    {
        EffectManager.Instance.Initialize(new() { ["Fx"] = Template.Make("Fx", root => root.AddComponent<EffectHandler>()) });
        var hero = new SceneObject("Hero");
        new SceneObject("Actor", hero.Transform).Transform.LocalPosition = new(2, 3, 0);
        var skeleton = hero.AddComponent<Skeleton>(made => made.Clips = Assets.Load<ClipSet>("Animation/Events/Puppet"));
        var handler = new AnimationEffectPlayerHandler(skeleton, "Act", "Actor", "Fx");
        handler.Initialize();
        new SpineAnimationSequencePlayer().Play(new() { skeletonGraphic = skeleton, animationsSequence = ["JumpStart", "JumpFinish"] });
        Play(.5f);
        var effect = Assert.Single(hero.GetComponentsInChildren<EffectHandler>());
        Assert.Equal(new(2, 3, 0), effect.Transform.Position);
        handler.Deinitialize();
        Assert.True(effect.InPool);
    }

    [Fact]
    public void TheAnimatorCoverCallsBackAtTheEndOfEachFade()
    {
        var cover = Kit.Group(canvas.Transform, "Cover");
        Kit.Group(cover, "Veil").AddComponent<Image>();
        var animator = cover.AddComponent<Animator>(made => made.Controller = Assets.Load<AnimatorController>("Showcases/Cover"));
        var view = cover.AddComponent<AnimatorTransitionView>(made => made.animator = animator);
        view.Initialize();
        bool isUncovered = false;
        view.FadeIn(() => view.FadeOut(() => isUncovered = true));
        Play(.1f);
        Assert.True(view.IsFadedIn);
        Play(1);
        Assert.True(isUncovered);
    }

    [Fact]
    public void StopwatchesDontSpeedEachOtherUp()
    {
        var first = canvas.AddComponent<Timer>();
        canvas.AddComponent<Timer>().StartTimer();
        first.StartTimer();
        Play(1);
        Assert.Equal(1, first.RoundedValue);
    }

    [Fact]
    public void DrawsFollowTheirDistributions()
    {
        const int Draws = 20000;
        RandomExtentions.DropWeight[] drops = [new() { value = 7, weight = 1 }, new() { value = 8 }, new() { value = 9, weight = 3 }];
        int[] drawn = [.. Enumerable.Range(0, Draws).Select(_ => RandomExtentions.RandomWeight(drops))];
        Assert.DoesNotContain(8, drawn);
        Assert.Equal(.25, drawn.Count(value => value == 7) / (double)Draws, .03);
        Assert.Equal(int.MinValue, RandomExtentions.RandomWeight(Array.Empty<int>()));
        Assert.Equal(8, RandomExtentions.RandomWeight([drops[1]]));
        Assert.Equal(4, Enumerable.Range(0, Draws).Average(_ => Math.Pow(RandomExtentions.RandomGauss(3, 2) - 3, 2)), .4);
    }

    [Theory]
    [InlineData(59.9f, "00:00:59")]
    [InlineData(360000 + 61, "100:01:01")]
    [InlineData(float.NaN, "00:00:00")]
    public void DurationsAreNotWrapped(float seconds, string text) => Assert.Equal(text, TimeString.GetTimeString(seconds));

    [Theory]
    [InlineData(3.05f, "3", "3")]
    [InlineData(999, "999", "999")]
    [InlineData(12345.5f, "12.3K", "12345.5")]
    public void TheBuildersNumbersAreShortened(float value, string shortened, string rounded)
    {
        Assert.Equal(shortened, BuilderFormat.ToShortFormat(value, isThreeDigits: true));
        Assert.Equal(rounded, BuilderFormat.RoundToUiView(value));
    }

    [Fact]
    public void ACurrencyRewardShowsNoDecimals() => Assert.Equal("12", new CurrencyReward { amount = 12.3f }.UiRewardText);

    static Vector2 Center => new(Screen.Width / 2f, Screen.Height / 2f);

    RubberScrollRect AddList()
    {
        var view = Kit.Group(canvas.Transform, "List", 600, 1000);
        view.AddComponent<Image>();
        var content = Kit.Group(view, "Content").StretchAlong(Anchors.Top, 3000);
        return view.AddComponent<RubberScrollRect>(list => list.content = content);
    }

    /// <summary>The offsets are in canvas units from the press.</summary>
    void Drag(Vector2 from, Vector2[] offsets, bool release)
    {
        Play();
        Pointers.Report(0, from, isDown: true);
        foreach (var offset in offsets) Pointers.Report(0, from + offset * Canvas.PixelsPerUnit, isDown: true);
        if (release) Pointers.Report(0, from + offsets[^1] * Canvas.PixelsPerUnit, isDown: false);
        Play();
    }

    sealed class ListButton(Button button) : IScrollButton
    {
        public RectTransform ButtonRectTransform => button.Rect;

        public Rect GetButtonWorldRect(Vector3 scale) => CommonUtility.GetWorldRect(button.Rect, scale.AsVector2());

        public void OnPointerUp(PointerEvent e) => PressButtonUtility.ImmitateButtonUp(button, e);

        public void OnShouldClick(PointerEvent e) => PressButtonUtility.ImmitateButtonClick(button, e);
    }
}
