using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Modules.General.Abstraction;
using Modules.UiKit;

// The skip button, and the overlays of the final scenes.
public sealed partial class GameplayRoomUI
{
    const string SkipPlacement = AbTestADSettingsData.SkipSublevelRVSettings;

    [Authored] public SceneObject skipButtonContainer = null!;
    [Authored] public RewardedVideoAdvertisingButton buttonSkip = null!;

    [Authored] public FinalSceneChestUI finalSceneChestOverlay = null!;
    [Authored] public FinalSceneGoblinUI finalSceneGoblinOverlay = null!;
    [Authored] public Label finalSceneText = null!;

    /// <summary>The template of a choice window, and the row that the windows go into.</summary>
    [Authored] public AnimationWindow windowPrefab = null!;
    [Authored] public HorizontalLayoutGroup windowsContainer = null!;

    /// <param name="onSkip">Called after a rewarded video was watched to its end.</param>
    public void ShowSkipButton(Action onSkip)
    {
        skipButtonContainer.SetActive(true);
        buttonSkip.SceneObject.SetActive(true);
        buttonSkip.Initialize(SkipPlacement);
        buttonSkip.OnRewardedVideoShown = result =>
        {
            if (result != AdActionResultType.Success) return;
            HideSkipButton();
            onSkip();
        };
    }

    public void HideSkipButton()
    {
        buttonSkip.StopRewardRequest();
        skipButtonContainer.SetActive(false);
    }

    /// <summary>Asks for a tap on the chest of the final scene.</summary>
    public void ShowWaitingForTap(string text, Action onTap)
    {
        finalSceneText.Text = text;
        TurnOverlay(false, true, true, false);
        if (Controller.Construction?.Final?.GetFinalScene()?.CurrentSceneFinalVariant is { } scene)
            finalSceneChestOverlay.ShowTapGuide(scene.GetUIAnchorPosition(Controller.GameplayCamera, UICamera));
        // Closed first, since the handler may open the overlay again.
        finalSceneChestOverlay.OnClick += CloseOverlays;
        finalSceneChestOverlay.OnClick += onTap;
    }

    /// <summary>Shows a choice window for each texture, and calls back with the index of the chosen one.</summary>
    public void ShowWaitingForChoose(List<Texture> textures, Action<int> onTap)
    {
        TurnOverlay(false, true, false, true);
        var row = windowsContainer.Transform;
        for (int i = row.Children.Count - 1; i >= 0; i--)
        {
            row.Children[i].SceneObject.SetActive(false);
            Destroy(row.Children[i].SceneObject);
        }
        for (int i = 0; i < textures.Count; i++)
        {
            var window = Instantiate(windowPrefab, row);
            window.SceneObject.SetActive(true);
            window.Init(i, textures[i]);
        }
        finalSceneGoblinOverlay.forceScene += _ => CloseOverlays();
        finalSceneGoblinOverlay.forceScene += onTap;
    }

    /// <summary>Activates or deactivates the main canvas, the final scene's canvas and its two overlays.</summary>
    public void TurnOverlay(bool mainCanvasState, bool finalSceneCanvasState, bool chestOverlayState, bool GoblinOverlayState)
    {
        canvasTransform.SceneObject.SetActive(mainCanvasState);
        customCanvasFinalScene.SceneObject.SetActive(finalSceneCanvasState);
        finalSceneChestOverlay.SceneObject.SetActive(chestOverlayState);
        finalSceneGoblinOverlay.SceneObject.SetActive(GoblinOverlayState);
    }

    void CloseOverlays() => TurnOverlay(false, false, false, false);
}
