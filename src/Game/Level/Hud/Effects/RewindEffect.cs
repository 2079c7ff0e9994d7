using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>What lies over the game while it runs faster: a flashing sign, and lanes that slide over the screen.</summary>
public sealed class RewindEffect : Component
{
    [Authored] public List<LaneValues> laneValues = [];
    [Authored] public RewindEffectLane rewindEffectLanePrefab = null!;
    [Authored] public Image rewindIcon = null!;

    /// <summary>Frames of a flash and the pause after it.</summary>
    [Authored] public int RewindIconFrequenceFlashing = 10;

    readonly List<RewindEffectLane> rewindEffectRuntimeLanes = [];
    CanvasGroup canvasGroup = null!;
    bool isVisible;
    int iconFlashingFrameCounter;

    /// <summary>A lane, in the world of the interface.</summary>
    [Authored]
    public sealed class LaneValues
    {
        public float minYPosition, maxYPosition;

        /// <summary>World units a second.</summary>
        public float relativeSpeed = 1;

        /// <summary>Of the streak, in canvas units.</summary>
        public float height = 20;

        /// <summary>Goes anywhere between its ends, not just from one to the other.</summary>
        public bool useRandomDirection = true;
    }

    bool IsSeen => isVisible && Env.Instance.ABTestData.IsRewindEffectForSpeedUpEnabled;

    public void SetVisible(bool isVisible)
    {
        this.isVisible = isVisible;
        iconFlashingFrameCounter = 0;
        Show();
    }

    protected override void OnStarted()
    {
        canvasGroup = GetComponent<CanvasGroup>()!;
        Show();
    }

    protected override void OnFrame()
    {
        if (!IsSeen) return;
        float period = RewindIconFrequenceFlashing;
        rewindIcon.Enabled = MathF.Sin(++iconFlashingFrameCounter % period / period) < .5f;
        FitLanes();
    }

    void Show()
    {
        if (canvasGroup == null) return;
        canvasGroup.Alpha = IsSeen ? 1 : 0;
        // Nobody moves what nobody sees.
        foreach (var lane in rewindEffectRuntimeLanes) lane.SceneObject.SetActive(IsSeen);
    }

    /// <summary>As many lanes as there are values, one more or less each frame.</summary>
    void FitLanes()
    {
        if (rewindEffectRuntimeLanes.Count > laneValues.Count)
        {
            Destroy(rewindEffectRuntimeLanes[^1].SceneObject);
            rewindEffectRuntimeLanes.RemoveAt(rewindEffectRuntimeLanes.Count - 1);
        }
        else if (rewindEffectRuntimeLanes.Count < laneValues.Count)
        {
            var lane = Instantiate(rewindEffectLanePrefab, Transform);
            lane.Values = laneValues[rewindEffectRuntimeLanes.Count];
            lane.SceneObject.SetActive(true);
            rewindEffectRuntimeLanes.Add(lane);
        }
    }
}
