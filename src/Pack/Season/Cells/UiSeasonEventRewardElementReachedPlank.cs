using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The plank below a reached reward: green when it can be claimed, grey while an earlier one is unclaimed.</summary>
public sealed class UiSeasonEventRewardElementReachedPlank : Component
{
    [Authored] public CanvasGroup canvasGroup = null!;
    [Authored] public Image playIcon = null!;
    [Authored] public BlendImage icon = null!;
    [Authored] public VisualData[] visualData = [];
    [Authored] public FactorAnimation materialBlendAnimation = new();

    /// <summary>From the colour of a reward that is ready to that of one that waits.</summary>
    [Authored] public ColorAnimation plankGraphicColorAnimation = new();

    public void Initialize() => icon.CreateTextureComponent(materialBlendAnimation, plankGraphicColorAnimation);

    public void Deinitialize() => icon.TextureBlender?.Deinitialize();

    public void SetState(SeasonEventRewardState state, bool isImmediately, bool changed)
    {
        if (!isImmediately && !changed) return;
        foreach (var data in visualData) data.Show(false);
        Array.Find(visualData, data => data.states.Contains(state))?.Show(true);

        bool isReady = state == SeasonEventRewardState.ReadyToClaim;
        if (isReady) icon.TextureBlender!.BlendToFirst(isImmediately);
        else icon.TextureBlender!.BlendToSecond(isImmediately);
        playIcon.Color = isReady ? plankGraphicColorAnimation.beginValue : plankGraphicColorAnimation.endValue;
    }

    /// <summary>Objects that show only in some states.</summary>
    [Authored]
    public sealed class VisualData
    {
        public SeasonEventRewardState[] states = [];
        public SceneObject[] showRoots = [];

        internal void Show(bool isShown)
        {
            foreach (var root in showRoots) root.SetActive(isShown);
        }
    }
}
