/// <summary>Service that tracks the pointers on the game and can lock them. Positions are in screen pixels.</summary>
public interface ITouchManager
{
    event Action? OnTouchesLocked;
    event Action? OnTouchesUnlocked;
    event Action<int, TouchInfo>? OnTouchBegan;
    event Action<int, TouchInfo>? OnTouchEnded;
    event Action<int, TouchInfo>? OnTouchMove;

    /// <summary>The number of pointers that are down.</summary>
    int TouchesCount { get; }
    bool IsTouchesLocked { get; }

    void TouchBegan(int fingerId, Vector2 screenPosition);
    void TouchMoved(int fingerId, Vector2 screenPosition);
    void TouchEnded(int fingerId);

    // Synthetic drags.
    void EmulateDragBegan(int fingerId, Vector2 position);
    void EmulateDrag(int fingerId, Vector2 position);
    void EmulateDragEnd(int fingerId);

    void LockTouches();
    void UnlockTouches();
}
