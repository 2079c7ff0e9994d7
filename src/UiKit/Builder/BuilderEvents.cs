using Engine;

namespace Modules.UiKit.Builder;

/// <summary>
/// What happens in the builder, for its parts and for the game around it. Each event has a method that raises it. Who
/// joins or leaves while it is raised does so from the next time on.
/// </summary>
public sealed class BuilderEvents
{
    /// <summary>It is to be seen.</summary>
    public event Action? BuilderShowed;
    public event Action<CameraMoveStartInfo>? CameraMoveStarted;
    public event Action? CameraMoveFinished;
    public event Action<CameraAnchorInfo>? CameraMovedImmediately;
    public event Action<bool>? CameraFreeLookSetActive;
    public event Action? ContinueButtonRequested;
    public event Action? CloseButtonRequested;
    /// <summary>With the item's identifier, as the next ones with an item or a location.</summary>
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
    /// <summary>It is about to close.</summary>
    public event Action? HidePreparing;
    public event Action? NewUnlockShowFinished;
    /// <summary>The player has left the builder.</summary>
    public event Action? OnExit;
    public event Action? CameraZoomedIn;
    public event Action? CameraZoomedOut;
    public event Action? TrophyAppeared;
    /// <summary>With what the hint points at.</summary>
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

    /// <summary>Where the camera moves to, as it is now.</summary>
    public sealed class CameraMoveStartInfo(CameraAnchorInfo target)
    {
        public readonly CameraAnchorInfo target = target;

        public CameraMoveStartInfo(Transform transform) : this(CameraAnchorInfo.CreateWithTransform(transform)) { }
    }

    /// <summary>A place and a direction in the world.</summary>
    public sealed class CameraAnchorInfo
    {
        public Vector3 position;
        public Quaternion rotation;

        /// <summary>Who has taken this pose last.</summary>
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
