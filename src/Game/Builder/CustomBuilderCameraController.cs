using Engine;
using Gameplay;
using Modules.General.HelperClasses;
using Modules.UiKit.Builder;
using static Modules.UiKit.Builder.BuilderEvents;

/// <summary>The game's builder camera: the very first visit opens on a wide view, and holds it before the first flight.</summary>
public sealed class CustomBuilderCameraController : BuilderCameraController
{
    /// <summary>Misspelt, as saves have it.</summary>
    public const string FirstShowingKey = "CustomBuilderCameraController_IsBuilderFirstTimeShwing";

    [Authored] public Transform InitialView = null!;

    /// <summary>In real seconds.</summary>
    [Authored] public float InitialViewDelay = 2;

    /// <summary>The flight that waits for the end of the initial view; null if there is none.</summary>
    CameraMoveStartInfo? heldFlight;

    /// <summary>True until the initial view was shown. Beware: setting true ends the first showing, and false brings it back.</summary>
    public bool IsFirstShowing
    {
        get => !CustomPlayerPrefs.HasKey(FirstShowingKey);
        set
        {
            if (value) CustomPlayerPrefs.SetInt(FirstShowingKey, 1);
            else CustomPlayerPrefs.DeleteKey(FirstShowingKey);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        heldFlight = null;                          // its timer would go on in the next visit
    }

    protected override void BuilderEvents_OnCameraMoveStarted(CameraMoveStartInfo startInfo)
    {
        if (!IsFirstShowing)
        {
            base.BuilderEvents_OnCameraMoveStarted(startInfo);
            return;
        }
        heldFlight = startInfo;
        TimerComponent.Create(SceneObject, InitialViewDelay, () =>
        {
            if (heldFlight != startInfo) return;
            IsFirstShowing = true;
            base.BuilderEvents_OnCameraMoveStarted(startInfo);
        });
    }

    protected override void BuilderEvents_OnCameraMovedImmediately(CameraAnchorInfo anchorInfo)
    {
        base.BuilderEvents_OnCameraMovedImmediately(IsFirstShowing ? CameraAnchorInfo.CreateWithTransform(InitialView) : anchorInfo);
        // In free look no show follows that would fly on, and the camera would stay on the initial view for good.
        if (IsFirstShowing && Service.Mode == BuilderMode.FreeLook) BuilderEvents_OnCameraMoveStarted(new(anchorInfo));
    }
}
