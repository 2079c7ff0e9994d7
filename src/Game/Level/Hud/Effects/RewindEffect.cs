using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Overlay of the speed-up: a flashing icon, and lanes that slide over the screen.</summary>
public sealed class RewindEffect : Component
{
    [Authored] public List<LaneValues> laneValues = [];
    [Authored] public RewindEffectLane rewindEffectLanePrefab = null!;
    [Authored] public Image rewindIcon = null!;

    /// <summary>The period of the icon's flashing, in frames.</summary>
    [Authored] public int RewindIconFrequenceFlashing = 10;

    readonly List<RewindEffectLane> rewindEffectRuntimeLanes = [];
    CanvasGroup canvasGroup = null!;
    bool isVisible;
    int iconFlashingFrameCounter;

    /// <summary>The settings of one lane, in the UI camera's world units.</summary>
    [Authored]
    public sealed class LaneValues
    {
        public float minYPosition, maxYPosition;

        /// <summary>World units a second.</summary>
        public float relativeSpeed = 1;

        /// <summary>The streak's height, in canvas units.</summary>
        public float height = 20;

        /// <summary>Whether it moves to random targets in its range, instead of from end to end.</summary>
        public bool useRandomDirection = true;
    }

    bool IsShown => isVisible && Env.Instance.ABTestData.IsRewindEffectForSpeedUpEnabled;

    public void SetVisible(bool isVisible)
    {
        this.isVisible = isVisible;
        iconFlashingFrameCounter = 0;
        ApplyVisibility();
    }

    protected override void OnStarted()
    {
        canvasGroup = GetComponent<CanvasGroup>()!;
        ApplyVisibility();
    }

    protected override void OnFrame()
    {
        if (!IsShown) return;
        float period = RewindIconFrequenceFlashing;
        rewindIcon.Enabled = MathF.Sin(++iconFlashingFrameCounter % period / period) < .5f;
        SyncLanes();
    }

    void ApplyVisibility()
    {
        if (canvasGroup == null) return;
        canvasGroup.Alpha = IsShown ? 1 : 0;
        // Hidden lanes would rebuild the canvas in every frame.
        foreach (var lane in rewindEffectRuntimeLanes) lane.SceneObject.SetActive(IsShown);
    }

    /// <summary>Adds or removes at most one lane, and gives each lane its settings.</summary>
    void SyncLanes()
    {
        if (rewindEffectRuntimeLanes.Count > laneValues.Count)
        {
            Destroy(rewindEffectRuntimeLanes[^1].SceneObject);
            rewindEffectRuntimeLanes.RemoveAt(rewindEffectRuntimeLanes.Count - 1);
        }
        else if (rewindEffectRuntimeLanes.Count < laneValues.Count)
        {
            var lane = Instantiate(rewindEffectLanePrefab, Transform);
            lane.Apply(laneValues[rewindEffectRuntimeLanes.Count]);
            lane.SceneObject.SetActive(true);
            rewindEffectRuntimeLanes.Add(lane);
        }
        for (int i = 0; i < rewindEffectRuntimeLanes.Count && i < laneValues.Count; i++) rewindEffectRuntimeLanes[i].Apply(laneValues[i]);
    }
}
