using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>
/// The switch of a debug overlay: the secondary mouse button, four fingers, or quick clicks into an area of the screen toggle it.
/// The component removes itself outside development builds.
/// </summary>
[CallOrder(BeforeTheGame)]
public class CustomGUI : SingletonBehaviour<CustomGUI>
{
    /// <summary>The canvas order at which presses are stopped. An overlay's own controls belong above it.</summary>
    public const int BlockerOrder = 30000;

    const int BeforeTheGame = -30000;
    const int SwitchFingerCount = 4;

    static readonly bool isDevicePlatform = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
    static readonly PerWorld<Overlay> overlay = new(() => new Overlay());

    /// <summary>While the overlay is shown, the game gets no pointer input.</summary>
    [Authored] public bool shouldStopTouches;

    [Authored] public int clicksCount = 5;
    [Authored] public float secondsForClicks = 2;

    /// <summary>The corners of the click area, as fractions of the screen from its lower left.</summary>
    [Authored] public Vector2 clicksRectMinRelativePosition, clicksRectMaxRelativePosition;

    float[] clickTimes = [];
    int clickTimesIndex;
    SceneObject? blocker;

    /// <summary>Raised once a frame, before the interface is laid out, while the overlay is shown.</summary>
    public static event Action? OnDebugGUI
    {
        add => overlay.Value.OnDebugGUI += value;
        remove => overlay.Value.OnDebugGUI -= value;
    }

    public static bool IsShown => overlay.Value.NeedShowDebugGui;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CustomDebug.Enable)
        {
            clickTimes = new float[Math.Max(clicksCount, 1)];
            ClearClicks();
            return;
        }
        Enabled = false;
        Destroy(this);
    }

    protected override void OnFrame()
    {
        CaptureClick();
        bool hasGesture = HasSwitchGesture();
        if (hasGesture && !overlay.Value.NeedShowDebugSwitch)
        {
            overlay.Value.NeedShowDebugGui = !IsShown;
            ClearClicks();
        }
        overlay.Value.NeedShowDebugSwitch = hasGesture;
        StopTouches(IsShown && shouldStopTouches);
    }

    protected override void OnLateFrame()
    {
        if (IsShown) overlay.Value.Draw();
    }

    protected override void OnDisabled() => StopTouches(false);

    void CaptureClick()
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        var corner = clicksRectMinRelativePosition * screen;
        var area = new Rect(corner, clicksRectMaxRelativePosition * screen - corner);
        if (!Pointers.Primary.IsPressed || !area.Contains(Pointers.Primary.Position)) return;
        clickTimes[clickTimesIndex] = (float)Time.Real;
        clickTimesIndex = (clickTimesIndex + 1) % clickTimes.Length;
    }

    bool HasSwitchGesture()
    {
        float oldestClick = clickTimes[clickTimesIndex];
        return (isDevicePlatform ? Pointers.HeldCount == SwitchFingerCount : Pointers.IsSecondaryPressed)
            || Time.Real - oldestClick <= secondsForClicks;
    }

    void ClearClicks() => Array.Fill(clickTimes, float.MinValue);

    /// <summary>The interface gets its events before any component runs, so it needs an invisible cover besides the reset.</summary>
    void StopTouches(bool isStopping)
    {
        if (isStopping) Pointers.ResetInput();
        if (isStopping && blocker == null) blocker = MakeBlocker();
        if (blocker != null) blocker.SetActive(isStopping);
    }

    SceneObject MakeBlocker()
    {
        var canvas = Canvas.Make("DebugOverlayBlocker", BlockerOrder);
        canvas.Transform.SetParent(Transform);
        RectTransform.Make("Cover", canvas.Transform).Fill().AddComponent<Image>(cover => cover.Color = Color.Clear);
        return canvas.SceneObject;
    }

    /// <summary>What all instances share.</summary>
    sealed class Overlay
    {
        public bool NeedShowDebugGui;

        /// <summary>The gesture was present in the last frame, so holding it toggles only once.</summary>
        public bool NeedShowDebugSwitch;

        public event Action? OnDebugGUI;

        public void Draw() => OnDebugGUI?.Invoke();
    }
}
