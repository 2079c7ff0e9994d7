/*
 * Checks the bridge between the engine's pointers and the game's touch manager in both directions.
 * Pointer reports on a full-screen area must arrive at the manager as touches, and the manager's
 * lock events must switch the UI's event system. A recording manager stands at the far end and
 * keeps the path of each finger.
 */
using Engine;
using Engine.Interface;

namespace Game.Tests.Level;

public sealed class TouchesHandlerTests : GameTest
{
    readonly RecordingTouchManager touches = new();
    readonly TouchesHandler handler;

    public TouchesHandlerTests()
    {
        // Registered before the handler is added, so that the recorder is there whenever the
        // handler asks for the service.
        Modules.General.Services.CreateServiceSingleton<ITouchManager, RecordingTouchManager>(touches);
        var area = RectTransform.Make("Area", Canvas.Make("Canvas").Transform).Fill();
        area.AddComponent<Image>();
        handler = area.AddComponent<TouchesHandler>();
    }

    [Fact]
    public void EachPointerIsForwardedWithItsOwnId()
    {
        // Two pointers are down at the same time below, which needs multi-touch.
        Pointers.AllowsMultiTouch = true;
        Report(0, 100, isDown: true);
        Report(1, 300, isDown: true);
        Report(1, 400, isDown: true);
        Report(0, 100, isDown: false);
        // Pointer 0 was lifted where it came down, so its path has a single point.
        Assert.Equal([100], touches.XsOf(0));
        Assert.Equal([300, 400], touches.XsOf(1));
        Assert.Equal([0], touches.Ended);

        void Report(int pointer, float x, bool isDown)
        {
            Pointers.Report(pointer, new(x, 300), isDown, isTouch: true);
            // Each report is played before the next one, so that none is overwritten.
            Play();
        }
    }

    [Fact]
    public void TheUiGetsInputOnlyWhileTouchesAreLockedUntilTheUnload()
    {
        // The lock events only count between this call and the unload.
        handler.ApplicationLauncher_OnApplicationStarted();
        touches.UnlockTouches();
        // Unlocked touches belong to the game, so the UI gets none.
        Assert.False(EventSystem.Enabled);
        touches.LockTouches();
        Assert.True(EventSystem.Enabled);
        handler.ApplicationLauncher_OnApplicationUnload();
        touches.UnlockTouches();
        // The same unlock turned the UI off before; after the unload it must have no effect.
        Assert.True(EventSystem.Enabled);
    }

    sealed class RecordingTouchManager : ITouchManager
    {
        /// <summary>
        /// Paths stay here after a touch has ended, so a test can read them at any time.
        /// </summary>
        readonly Dictionary<int, TouchInfo> paths = [];

        public event Action? OnTouchesLocked;
        public event Action? OnTouchesUnlocked;
        /// <summary>
        /// The interface asks for these events, but they are not raised here, so subscribers are
        /// dropped.
        /// </summary>
        public event Action<int, TouchInfo>? OnTouchBegan { add { } remove { } }
        public event Action<int, TouchInfo>? OnTouchEnded { add { } remove { } }
        public event Action<int, TouchInfo>? OnTouchMove { add { } remove { } }

        public List<int> Ended { get; } = [];

        public int TouchesCount => paths.Count - Ended.Count;

        public bool IsTouchesLocked => false;

        public IEnumerable<float> XsOf(int fingerId) => paths[fingerId].fingerPositionsInfo.Select(static info => info.position.X);

        /// <summary>
        /// Add throws on an id that is already known, so a touch begun twice fails the test.
        /// </summary>
        public void TouchBegan(int fingerId, Vector2 position) => paths.Add(fingerId, new() { fingerPositionsInfo = [new(position, 0)] });

        /// <summary>
        /// A move of a finger that never came down throws for want of a path.
        /// </summary>
        public void TouchMoved(int fingerId, Vector2 position) => paths[fingerId].fingerPositionsInfo.Add(new(position, 0));

        public void TouchEnded(int fingerId) => Ended.Add(fingerId);

        /// <summary>
        /// The emulated drags have no part in these tests, and a call to one fails loudly.
        /// </summary>
        public void EmulateDragBegan(int fingerId, Vector2 position) => throw new NotSupportedException();

        public void EmulateDrag(int fingerId, Vector2 position) => throw new NotSupportedException();

        public void EmulateDragEnd(int fingerId) => throw new NotSupportedException();

        public void LockTouches() => OnTouchesLocked?.Invoke();

        public void UnlockTouches() => OnTouchesUnlocked?.Invoke();
    }
}
