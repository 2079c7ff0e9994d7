/*
 * Rebuilds the strip on each Initialization: it clears the old lines, instantiates one for each
 * level in the colour of its state, and shows the two end sprites. Disabling the component clears
 * it too, so it stays without lines until Initialization is called again. Both tweens have the
 * component as their id, which lets Clear stop them together.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A strip with a line for each level of a land. The line of the current level pulses.</summary>
public sealed class UiModeProgress : Component
{
    public enum State { None = 0, Completed = 1, Current = 2, NotOpened = 3 }

    [Authored] public Image currentBackgroundIcon = null!, nextBackgroundIcon = null!;
    [Authored] public StateInfo[] stateInfo = [];
    [Authored] public ColorAnimation currentColorAnimation = new();
    [Authored] public VectorAnimation currentScaleAnimation = new();
    [Authored] public Transform linesParent = null!;

    /// <summary>A template with an image.</summary>
    [Authored] public SceneObject lineProgressPrefab = null!;

    readonly List<Image> stageImageList = [];

    /// <summary>The finished levels are taken modulo the number of levels, so a full strip begins anew.</summary>
    public void Initialization(int levelsCount, int levelsFinishedCount, Sprite? currentBackgroundSprite, Sprite? nextBackgroundSprite)
    {
        Clear();
        for (int i = 0; i < levelsCount; i++)
        {
            // With 5 levels and 12 finished this is 2: two lines completed, the third current, two
            // not opened. With 10 finished it is 0, so a full strip shows its first line as
            // current. For zero levels the loop doesn't run, and nothing is divided by zero.
            int current = levelsFinishedCount % levelsCount;
            AddLine(i < current ? State.Completed : i == current ? State.Current : State.NotOpened);
        }
        currentBackgroundIcon.ShowNative(currentBackgroundSprite);
        nextBackgroundIcon.ShowNative(nextBackgroundSprite);
    }

    protected override void OnDisabled() => Clear();

    void AddLine(State state)
    {
        var line = Instantiate(lineProgressPrefab, linesParent).GetComponent<Image>()!;
        stageImageList.Add(line);
        // StateInfo is a class, so Find gives null for a state without an entry, and the line
        // turns black.
        line.Color = Array.Find(stateInfo, info => info.state == state)?.color ?? Color.Black;
        line.Transform.LocalScale = Vector3.One;
        if (state != State.Current) return;
        currentColorAnimation.Play(color => line.Color = color, this);
        currentScaleAnimation.Play(scale => line.Transform.LocalScale = scale, this);
    }

    void Clear()
    {
        // This comes first because the tweens write to a line that the next step destroys.
        Tweens.Kill(this);
        stageImageList.DestroyAll();
    }

    [Authored]
    public sealed class StateInfo
    {
        public State state;
        public Color color;
    }
}
