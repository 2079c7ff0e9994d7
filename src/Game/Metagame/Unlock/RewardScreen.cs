using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;

/// <summary>The popup that presents one reward: an item's preview, or an icon with an amount.</summary>
public sealed class RewardScreen : UiPopup
{
    [Authored] public Button buttonExit = null!;
    [Authored] public Transform rewardRoot = null!;
    [Authored] public Label rewardAmountText = null!;
    [Authored] public Image rewardSprite = null!;
    [Authored] public Particles[] particles = [];

    /// <summary>Added to previews that have no animation of their own.</summary>
    [Authored] public AnimatorController? defaultItemAnimator;
    [Authored] public Modules.UiKit.SoundSettings openScreenSoundSettings = new();
    [Authored] public Modules.UiKit.SoundSettings rewardCoinsSoundSettings = new();
    [Authored] public Image headerSprite = null!;
    [Authored] public Sprite? defaultHeaderSprite;

    Action? onScreenHide;
    SceneObject? rewardObject;

    static ISoundManager? SoundManager => Services.SoundManager;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        RemovePreview();
        // A reused popup still holds what it showed last.
        rewardAmountText.SceneObject.SetActive(false);
        rewardSprite.SceneObject.SetActive(false);
        ShowHeader(defaultHeaderSprite);

        var settings = (IPopupUnlockSettings)screenSettings!;
        onScreenHide = settings.OnScreenHide;
        if (settings.Reward?.PreviewObject is { } preview) Present(preview);
        else if (settings.Reward is { Icon: { } icon } reward) Present(icon, reward.Amount);
        else throw new InvalidOperationException("!!!Set reward sprite or reward object!!!");
        openScreenSoundSettings.PlayBy(SoundManager);
        foreach (var system in particles) system.Play();
    }

    public void Hide() => OnItemHide(null);

    /// <summary>Closes the popup. The preview stays until the popup has faded out.</summary>
    public void OnItemHide(ScreenAnimations? animations)
    {
        foreach (var system in particles) system.Stop();
        // Close first: the callback may show this popup again.
        CloseItself();
        BaseUtils.ActionUtils.ResetAndCall(ref onScreenHide);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        buttonExit.Clicked += Hide;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SoundManager?.UnpauseAll();
        RemovePreview();
    }

    void Present(SceneObject preview)
    {
        rewardObject = Instantiate(preview, rewardRoot);
        rewardObject.DrawOverCanvas(SortingOrder);
        var item = rewardObject.GetComponent<IPreviewableItem>()
            ?? throw new InvalidOperationException("Add IPreviewableItem script on your content asset!!!");
        item.StartPreviewableAnimation();
        if (item.unlockSprite is { } header) ShowHeader(header);
        onScreenHide += () =>
        {
            if (item.sound != null) SoundManager?.Stop(item.sound);
        };
        if (defaultItemAnimator == null || item.IsOnlyPreviewableAnimation) return;
        rewardObject.AddComponent<Animator>(animator => animator.Controller = defaultItemAnimator).Advance(0);
    }

    void Present(Sprite icon, int amount)
    {
        rewardCoinsSoundSettings.PlayBy(SoundManager);
        rewardAmountText.Text = amount.ToString();
        rewardAmountText.SceneObject.SetActive(amount > 1);
        rewardSprite.Sprite = icon;
        rewardSprite.SceneObject.SetActive(true);
    }

    void ShowHeader(Sprite? header)
    {
        headerSprite.Sprite = header;
        headerSprite.SceneObject.SetActive(header != null);
    }

    void RemovePreview()
    {
        Destroy(rewardObject);
        rewardObject = null;
    }
}
