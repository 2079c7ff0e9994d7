using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The skin that appears in a complete room. Until its content reward is received, a preview stands in its place.</summary>
public class UiSkinObject : Component
{
    [Authored] public Image? previewImage;

    /// <summary>The list of the rewards pool that holds the skin: a note for authors.</summary>
    [Authored] public string poolName = "";
    [Authored] public string contentRewardId = "";
    [Authored] public SkinObjectAnimationHandler animationHandler = null!;
    [Authored] public List<SpineEventVfxCreator> vfxCreators = [];
    [Authored] public Transform appearVfxRoot = null!;

    /// <summary>Whether this view has shown the room complete already, so that changes need no animation.</summary>
    bool wasRoomCompleted;
    UiBuilderSwipe swipe = null!;
    IBuilderVisualSettings builderVisualSettings = null!;
    IEffectService effectService = null!;

    public bool WasReceived => RewardsPool.Service?.IsReceived(contentRewardId) == true;

    // The choices that a template editor offers; none in the game.
    public string[] Keys => [];

    public string[] PoolNames => [];

    public string[] Pool => [];

    bool ShowsPreview => wasRoomCompleted && !WasReceived;

    public void Initialize(bool isRoomCompleted, UiBuilderSwipe swipe)
    {
        var service = BuilderService.Registered;
        builderVisualSettings = service.Settings.Visual;
        effectService = service.Effects;
        if (previewImage != null)
        {
            previewImage.Sprite = builderVisualSettings.GetPreviewIcon(contentRewardId);
            previewImage.SetNativeSize();
        }
        this.swipe = swipe;
        wasRoomCompleted = isRoomCompleted;
        swipe.OnSwipeBegin += Swipe_OnSwipeBegin;
        swipe.OnSwipeEnd += Swipe_OnSwipeEnd;
        foreach (var creator in vfxCreators) creator.Initialize();
    }

    public void Deinitialize()
    {
        foreach (var creator in vfxCreators) creator.Deinitialize();
        swipe.OnSwipeBegin -= Swipe_OnSwipeBegin;
        swipe.OnSwipeEnd -= Swipe_OnSwipeEnd;
    }

    public void Refresh(bool isRoomCompleted)
    {
        if (!isRoomCompleted)
        {
            animationHandler.HideAllImmediately();
            return;
        }
        if (WasReceived) ShowSkin();
        else if (wasRoomCompleted) animationHandler.ShowPreviewImmediately();
        else animationHandler.ShowPreview();
        wasRoomCompleted = true;
    }

    protected virtual void Swipe_OnSwipeEnd()
    {
        if (ShowsPreview) animationHandler.ShowPreview();
    }

    protected virtual void Swipe_OnSwipeBegin()
    {
        if (ShowsPreview) animationHandler.HidePreview();
    }

    void ShowSkin()
    {
        if (wasRoomCompleted)
        {
            animationHandler.ShowSkinImmediately();
            return;
        }
        animationHandler.ShowSkin();
        animationHandler.HidePreviewImmediately();
        effectService.PlayAt(EffectKeys.FxGUICottageCharAppear, appearVfxRoot);
    }
}
