using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

/// <summary>What the rating popups look like.</summary>
sealed class RateUsContent : ContentModule
{
    const string Flash = "Effects/RateUsFlash", Glitter = "Effects/RateUsIdle";
    const int Stars = 5;
    const float Width = 580, Height = 560, StarSize = 88, StarWay = 94;

    public override void Register()
    {
        UiItemTemplate.RegisterWindow<RateUsPopup>(UiPopupType.RateUs, "Rate us", Width, Height, hasClose: true, static (popup, window) =>
        {
            Fill(popup, window, window.Sheet);
            AddMascot(window.Sheet);
            AddWords(window.Sheet, "Do you like building bridges?");
        });
        UiItemTemplate.RegisterWindow<RateUsRewardedPopup>(
            UiPopupType.RateUsRewarded, "Rate us", Width, Height, hasClose: true, FillRewarded);
        Assets.Register(Flash, static root => AddEffect(root, static sparks =>
        {
            sparks.Bursts = [new(0, 30)];
            sparks.Duration = 1;
            sparks.Lifetime = (.4f, .9f);
            sparks.Speed = (2, 6);
            sparks.Drag = .8f;
            sparks.Size = (.1f, .3f);
            sparks.StartColor = Palette.Gold;
            sparks.OtherColor = Color.White;
        }));
        Assets.Register(Glitter, static root => AddEffect(root, static sparks =>
        {
            sparks.Rate = 8;
            sparks.IsLooping = true;
            sparks.Lifetime = (.8f, 1.6f);
            sparks.Speed = (.05f, .3f);
            sparks.Source = ParticleSource.Box;
            sparks.SourceSize = new(460, 90, 0);
            sparks.Size = (.08f, .2f);
            sparks.StartColor = Palette.Gold;
            sparks.Fade = Gradient.FadeInOut;
        }));
    }

    /// <param name="popup">Gets the parts.</param>
    /// <param name="window">Its window.</param>
    /// <param name="row">Where the stars stand.</param>
    static void Fill(RateUsPopup popup, Window window, Transform row)
    {
        popup.closePopupButton = window.CloseButton!;
        for (int i = 0; i < Stars; i++)
        {
            var at = Kit.Group(row, $"Star {i + 1}", StarWay, 110).At(Anchors.Top, (i - (Stars - 1) / 2f) * StarWay, -232);
            at.AddComponent<Image>(area => area.Color = Color.Clear);
            Kit.Icon(at, "star-empty", StarSize);
            popup.starButtons.Add(new()
            {
                fillStar = Kit.Icon(at, "star", StarSize),
                button = at.AddComponent<Button>(),
                bounceAnimator = at.AddComponent<Animator>(star =>
                {
                    star.Controller = Assets.Load<AnimatorController>("Animation/RateStar")!;
                    star.IsUnscaled = true;
                }),
            });
            UiItemTemplate.AddSound(popup.starButtons[i].button, "Star");
        }
        popup.rateStateButton = new()
        {
            activeButton = AddButton(window, "Rate"),
            inactiveButtonRoot = AddButton(window, "Rate", isActive: false).SceneObject,
        };
    }

    /// <summary>When the game was rated, the reward takes the place of the stars.</summary>
    static void FillRewarded(RateUsRewardedPopup popup, Window window)
    {
        Fill(popup, window, Kit.Filling(window.Sheet, "Stars"));
        var reward = Kit.Filling(window.Sheet, "Reward");
        var well = Kit.Ground(reward, Surfaces.Well, 440, 104).Rect.At(Anchors.Top, 0, -236);
        var data = popup.commonData;
        data.animationDelay = .2f;
        data.sequenceAnimationData = new()
        {
            skeletonGraphic = AddMascot(window.Sheet).AddComponent<Skeleton>(mascot =>
            {
                mascot.Clips = Assets.Load<ClipSet>("Animation/RateUsMascot");
                mascot.IsUnscaled = true;
            }),
            animationsSequence = ["Appear", "Idle"],
        };
        data.rewardRoot = reward.SceneObject;
        data.thanksText = Kit.Text(well, "", TextStyles.Label.At(28), 400);
        data.thanksText.Rect.At(Anchors.Top, 0, -26);
        data.rewardFormatTexts = [Kit.Text(well, "", TextStyles.Count.At(38), 400)];
        data.rewardFormatTexts[0].Rect.At(Anchors.Bottom, 0, 34);
        data.descriptionText = AddWords(window.Sheet, "");
        data.receiveRewardButton = AddButton(window, "Claim");
        data.fxRateFlashRoot = Kit.Group(window.Sheet, "Flash").At(Anchors.Top, 0, -236);
        data.fxRateIdle = new() { idleEffectName = RateUsEffectKeys.FxGUIRateUsIdle, root = data.fxRateFlashRoot };
        data.assetHandler = popup.AddComponent<RateUsRewardedAssetHandler>(effects =>
        {
            effects.keysPrefix = "RateUs";
            effects.itemsDatabase =
            [
                new() { fxKey = RateUsEffectKeys.FxGUIRateUsFlash, fxAsset = Assets.Load<SceneObject>(Flash)! },
                new() { fxKey = RateUsEffectKeys.FxGUIRateUsIdle, fxAsset = Assets.Load<SceneObject>(Glitter)! },
            ];
        });
        popup.mainAnimator = popup.AddComponent<Animator>(made =>
        {
            made.Controller = Assets.Load<AnimatorController>("Animation/RateUsRewarded")!;
            made.IsUnscaled = true;
        });
    }

    static RectTransform AddMascot(Transform sheet)
    {
        const float Size = 120, Top = 62;
        var mascot = Kit.Group(sheet, "Mascot").At(Anchors.Top, 0, -Top);
        Kit.Icon(mascot, "hero", Size);
        return mascot;
    }

    static Label AddWords(Transform sheet, string text)
    {
        var label = Kit.Text(sheet, text, TextStyles.Label.At(30), 470);
        label.Rect.At(Anchors.Top, 0, -150);
        return label;
    }

    static Button AddButton(Window window, string text, bool isActive = true)
    {
        var button = Kit.MainButton(window.Sheet, text, 340, 104);
        button.Rect.At(Anchors.Bottom, 0, 54);
        button.Interactable = isActive;
        return button;
    }

    /// <summary>Above the popups that it belongs to.</summary>
    static void AddEffect(SceneObject root, Action<Particles> settings)
    {
        root.Layer = Layers.Interface;
        root.AddComponent<Particles>(particles =>
        {
            particles.IsUnscaled = true;
            particles.PlaysAtOnce = false;
            settings(particles);
        });
        root.AddComponent<RelativeSortingOrder>(order => (order.order, order.isDynamic) = (1, true));
        root.AddComponent<EffectHandler>().FillAllFields();
    }
}
