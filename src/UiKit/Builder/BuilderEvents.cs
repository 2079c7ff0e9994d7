using Engine;

namespace Modules.UiKit.Builder;

/// <summary>
/// The builder's event hub, for its components and for the game. Each event has a method that raises it. A handler that is added
/// or removed during a raise counts from the next one.
/// </summary>
public sealed class BuilderEvents
{
    /// <summary>The builder has opened.</summary>
    public event Action? BuilderShowed;
    public event Action<CameraMoveStartInfo>? CameraMoveStarted;
    public event Action? CameraMoveFinished;
    public event Action<CameraAnchorInfo>? CameraMovedImmediately;
    public event Action<bool>? CameraFreeLookSetActive;
    public event Action? ContinueButtonRequested;
    public event Action? CloseButtonRequested;
    /// <summary>Carries the item's id. The next three carry the id of a location or an item likewise.</summary>
    public event Action<string>? ItemUnlockPanelRequested;
    public event Action<string>? LocationVisualUnlockStarted;
    public event Action<string>? LocationVisualUnlockFinished;
    public event Action<string>? ItemPreviewStarted;
    public event Action<ItemVariantPreviewInfo>? ItemVariantPreviewed;
    public event Action<ItemUnlockInfo>? ItemUnlocked;
    public event Action<ItemUnlockForRewardedVideoInfo>? ItemUnlockedForRewardedVideo;
    public event Action? ContinueClicked;
    public event Action? CloseClicked;
    public event Action? TouchBegan;
    public event Action? TouchEnded;
    /// <summary>The builder is about to close.</summary>
    public event Action? HidePreparing;
    public event Action? NewUnlockShowFinished;
    /// <summary>The player has left the builder.</summary>
    public event Action? OnExit;
    public event Action? CameraZoomedIn;
    public event Action? CameraZoomedOut;
    public event Action? TrophyAppeared;
    /// <summary>Carries the plot that the finger hint points at.</summary>
    public event Action<Transform>? FreeLookTutorialRequested;

    public void ShowBuilder() => BuilderShowed?.Invoke();
    public void StartCameraMove(CameraMoveStartInfo info) => CameraMoveStarted?.Invoke(info);
    public void FinishCameraMove() => CameraMoveFinished?.Invoke();
    public void ImmediateCameraMove(CameraAnchorInfo info) => CameraMovedImmediately?.Invoke(info);
    public void SetCameraFreeLookActive(bool isActive) => CameraFreeLookSetActive?.Invoke(isActive);
    public void RequestContinueButton() => ContinueButtonRequested?.Invoke();
    public void RequestCloseButton() => CloseButtonRequested?.Invoke();
    public void RequestItemUnlockPanel(string id) => ItemUnlockPanelRequested?.Invoke(id);
    public void StartUnlockLocationVisual(string id) => LocationVisualUnlockStarted?.Invoke(id);
    public void FinishUnlockLocationVisual(string id) => LocationVisualUnlockFinished?.Invoke(id);
    public void StartItemPreview(string id) => ItemPreviewStarted?.Invoke(id);
    public void PreviewItemVariant(ItemVariantPreviewInfo info) => ItemVariantPreviewed?.Invoke(info);
    public void UnlockItem(ItemUnlockInfo info) => ItemUnlocked?.Invoke(info);
    public void UnlockItemForRewardedVideo(ItemUnlockForRewardedVideoInfo info) => ItemUnlockedForRewardedVideo?.Invoke(info);
    public void ClickContinue() => ContinueClicked?.Invoke();
    public void ClickClose() => CloseClicked?.Invoke();
    public void BeginTouch() => TouchBegan?.Invoke();
    public void EndTouch() => TouchEnded?.Invoke();
    public void PrepareHide() => HidePreparing?.Invoke();
    public void FinishNewUnlockShow() => NewUnlockShowFinished?.Invoke();
    public void Exit() => OnExit?.Invoke();
    public void ZoomCameraIn() => CameraZoomedIn?.Invoke();
    public void ZoomCameraOut() => CameraZoomedOut?.Invoke();
    public void AppearTrophy() => TrophyAppeared?.Invoke();
    public void RequestFreeLookTutorial(Transform target) => FreeLookTutorialRequested?.Invoke(target);

    public sealed record ItemUnlockInfo(string itemId, string variantId);

    public sealed record ItemVariantPreviewInfo(string itemId, string variantId);

    public sealed record ItemUnlockForRewardedVideoInfo(string adPlacement, string rewardName);

    /// <summary>The target of a camera flight, copied when the record is made.</summary>
    public sealed class CameraMoveStartInfo(CameraAnchorInfo target)
    {
        public readonly CameraAnchorInfo target = target;

        public CameraMoveStartInfo(Transform transform) : this(CameraAnchorInfo.CreateWithTransform(transform)) { }
    }

    /// <summary>A camera pose in world space.</summary>
    public sealed class CameraAnchorInfo
    {
        public Vector3 position;
        public Quaternion rotation;

        /// <summary>The transform that the pose was last applied to; null before that.</summary>
        public Transform? targetTransform;

        public static CameraAnchorInfo CreateWithTransform(Transform transform) =>
            new() { position = transform.Position, rotation = transform.Rotation };

        public void ApplyToTransform(Transform transform)
        {
            transform.Position = position;
            transform.Rotation = rotation;
            targetTransform = transform;
        }
    }
}
