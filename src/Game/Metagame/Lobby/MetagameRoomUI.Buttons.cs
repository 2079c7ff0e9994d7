using Engine;
using Engine.Interface;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

/// <summary>The gallery, the builder and the wheel: their buttons come once there is something behind them.</summary>
public sealed partial class MetagameRoomUI
{
    const string BuilderShowedPrefs = "BUILDER_SHOWED_FIRST_TIME", RouletteShowedPrefs = "ROULETTE_SHOWED_FIRST_TIME",
        GalleryShowedPrefs = "GALLERY_SHOWED_FIRST_TIME";

    const float RevealRestTime = .3f, RevealConfettiScale = 2, RevealConfettiLifetime = 4;

    [Authored] public SceneObject? confettiFXPrefab;

    /// <summary>The easing of a button's reveal. Its last key also gives the scale to tween to, and the duration.</summary>
    [Authored] public Curve animationCurve = Curve.Smooth;

    /// <summary>Placeholders that a lobby may have under buttons that aren't revealed yet; no code changes them.</summary>
    [Authored] public Image? builderInactiveImage, rouletteInactiveImage;

    /// <summary>Buys the next stage of a lobby that grows.</summary>
    [Authored] public Button? upgradeMeta;

    /// <summary>For a lobby that locks its buttons during an upgrade; no code sets it.</summary>
    [Authored] public bool inUpgradeProcess;
    [Authored] public SceneObject newItemInGalleryTip = null!, rouletteFreeSpinTip = null!;

    /// <summary>Whether each button was revealed.</summary>
    public StorableBool isBuilderButtonShowed { get; } = new(BuilderShowedPrefs, false);
    public StorableBool isRouletteButtonShowed { get; } = new(RouletteShowedPrefs, false);
    public StorableBool isGalleryButtonShowed { get; } = new(GalleryShowedPrefs, false);

    public void TryShowNewTipOnGallery() => newItemInGalleryTip.SetActive(Env.Instance.SDKFlowStates.Gallery.HasNewContent());

    public void TryShopFreeSpinTipOnRoulette() => rouletteFreeSpinTip.SetActive(
        RouletteService.IsRouletteAvailable(TimeSpan.FromSeconds(Env.Instance.ABTestData.RouletteUpdateIntervalTimeInSec)));

    public void MakeUpgrade(Action? onFinish)
    {
        if (Room?.Controller?.Upgrades is not { } upgrades) return;
        upgrades.TryToMakeUpgrade(() =>
        {
            onFinish?.Invoke();
            if (upgradeMeta == null) return;
            upgradeMeta.Interactable = upgrades.IsCanMakeUpgrade(out _, out _) == UpgradesController.UpgradePossibility.UpgradeAvailable;
        });
    }

    /// <summary>Reveals the gallery's button now, whatever its flag says.</summary>
    public void InitGalleryButton() => InitNewButton(buttonGallery);

    /// <summary>The upgrade button has no reveal.</summary>
    public void InitUpgradesButton() { }

    void InitSideButtons()
    {
        buttonGallery.Clicked += OnGalleyClick;
        buttonBuilder.Clicked += OnBuilderClick;
        buttonRoulette.Clicked += OnRouletteClick;
    }

    public void CheckIsButtonsShowed()
    {
        buttonGallery.SceneObject.SetActive(isGalleryButtonShowed.Value);
        buttonBuilder.SceneObject.SetActive(isBuilderButtonShowed.Value);
        buttonRoulette.SceneObject.SetActive(isRouletteButtonShowed.Value);
    }

    public void TryInitNewButtons()
    {
        CheckForButtonAppear(isBuilderButtonShowed, Env.Instance.Storage.IsBuilderShowed.Value, buttonBuilder);
        CheckForButtonAppear(isGalleryButtonShowed, Inventory.IsFirstCartoonShowed, buttonGallery);
        CheckForButtonAppear(isRouletteButtonShowed, IsRouletteOffered(), buttonRoulette);
    }

    public void CheckForButtonAppear(StorableBool storableBool, bool condition, Button button)
    {
        if (storableBool.Value || !condition) return;
        storableBool.Value = true;
        InitNewButton(button);
    }

    public void InitNewButton(Button button)
    {
        var at = button.Transform;
        at.LocalScale = new(0, 0, 1);
        button.SceneObject.SetActive(true);
        float scale = animationCurve.Evaluate(animationCurve.LastTime);
        at.ScaleTo(scale, animationCurve.LastTime).Eased(animationCurve).OnComplete(() =>
        {
            Env.Instance.Sound.ResultBigStars.Play();
            if (confettiFXPrefab != null)
            {
                var confetti = Instantiate(confettiFXPrefab, at);
                confetti.Transform.LocalScale *= RevealConfettiScale;
                Destroy(confetti, RevealConfettiLifetime);          // or it would burst again whenever the lobby comes back
            }
            at.ScaleTo(1, RevealRestTime);
        });
    }

    static bool IsRouletteOffered() => RewardedVideoPlacements.IsOffered(RewardedVideoPlacements.Roulette);

    public void OnGalleyClick()
    {
        if (IsLeaving) return;
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToShop);
        newItemInGalleryTip.SetActive(false);
    }

    public void OnBuilderClick()
    {
        if (IsLeaving) return;
        Services.SoundManager?.StopAll();
        Env.Instance.Sound.MetaFeaturesMusic.Play();
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToBuilder);
    }

    public void OnRouletteClick()
    {
        if (IsLeaving) return;
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToRoulette);
        rouletteFreeSpinTip.SetActive(false);
        SetHidden(true);
    }
}
