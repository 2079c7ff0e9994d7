using System.Collections;
using Engine;
using Engine.Animation;
using Faces;
using Gameplay;
using Gameplay.Character;
using Metagame;
using Modules.General;
using Modules.Trellis.Ioc;
using Modules.UiKit;

/// <summary>The game's shop scene: the hero stands at the stall, changes into a skin that he buys, and beams after each purchase.</summary>
public sealed class CustomThreeItemShopView : ThreeItemShopView
{
    /// <summary>In unscaled seconds: from a purchase until its popup is looked for, and how long the hero beams.</summary>
    const float PopupDelay = .5f, HappySeconds = 2;

    [Authored] public Transform CharacterRoot = null!;
    [Authored] public AnimatorController threeItemShopAnimatorController = null!;
    [Authored] public SceneObject poofFx = null!;

    CharController? activeSkin;
    SceneObject? activePoofFX;
    ISubscriptionToken? onSkinChangedToken;
    IUiManager? uiManager;
    DisableDetector? disableDetector;

    protected override void OnCreated()
    {
        base.OnCreated();
        uiManager = Services.GetService<IUiManager>();
    }

    /// <summary>He is there already instead of walking in.</summary>
    protected override void OnEnabled()
    {
        RefreshSkin();
        onSkinChangedToken = EventDispatcher.Subscribe<BuyCompleteEvent>(bought => BuyHandler(bought.TypeAsset));
        Greet();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EventDispatcher.Unsubscribe(onSkinChangedToken);
        onSkinChangedToken = null;
        BoothHero.Remove(ref activeSkin);
        // It would play again at the next showing.
        if (activePoofFX != null) activePoofFX.SetActive(false);
    }

    /// <summary>The seller fidgets by himself; and the hero's animator changes with his skin, so it is looked up each time.</summary>
    protected override IEnumerator LaunchVarianceAnimation(Animator? animator, float min, float max)
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(min, max));
            if (player != null) player.SetTrigger(Variance);
        }
    }

    void RefreshSkin()
    {
        BoothHero.Remove(ref activeSkin);
        activeSkin = BoothHero.Create(CharacterRoot, threeItemShopAnimatorController);
        player = activeSkin?.Animator;
    }

    void BuyHandler(string typeAsset)
    {
        bool isSkin = Prizes.Is<SkinAsset>(typeAsset);
        if (isSkin) RefreshSkin();
        TimerComponent.Create(SceneObject, PopupDelay, () =>
        {
            if (uiManager?.PopupManager.ActiveItems.Find(static popup => popup.ItemType == UiPopupType.Unlock) is not { } popup) return;
            if (disableDetector == null) disableDetector = popup.AddComponent<DisableDetector>();
            disableDetector.Init(() => CelebratePurchase(isSkin));
        });
    }

    void CelebratePurchase(bool isSkin)
    {
        Destroy(disableDetector);
        disableDetector = null;
        if (!IsActive) return;
        if (isSkin) PlayPoofFx();
        SetFace(static faces => faces.Happy);
        TimerComponent.Create(SceneObject, HappySeconds, () => SetFace(static faces => faces.Idle));
    }

    void SetFace(Func<PlayerFaces, FaceState> choose)
    {
        if (activeSkin != null) activeSkin.face.SetState(choose(activeSkin.Faces));
    }

    void PlayPoofFx()
    {
        if (activePoofFX != null) activePoofFX.SetActive(false);
        else
        {
            activePoofFX = Instantiate(poofFx, CharacterRoot);
            activePoofFX.SetLayerRecursively(CharacterRoot.SceneObject.Layer);
        }
        activePoofFX.SetActive(true);
    }
}
