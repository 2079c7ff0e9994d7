/// <summary>Follows the fingers on the game, and can hold them back. Pointers have numbers; places are pixels of the screen.</summary>
public interface ITouchManager
{
    event Action? OnTouchesLocked;
    event Action? OnTouchesUnlocked;
    event Action<int, TouchInfo>? OnTouchBegan;
    event Action<int, TouchInfo>? OnTouchEnded;
    event Action<int, TouchInfo>? OnTouchMove;

    /// <summary>Fingers that are down.</summary>
    int TouchesCount { get; }
    bool IsTouchesLocked { get; }

    void TouchBegan(int fingerId, Vector2 screenPosition);
    void TouchMoved(int fingerId, Vector2 screenPosition);
    void TouchEnded(int fingerId);

    // Drags that no finger makes.
    void EmulateDragBegan(int fingerId, Vector2 position);
    void EmulateDrag(int fingerId, Vector2 position);
    void EmulateDragEnd(int fingerId);

    void LockTouches();
    void UnlockTouches();
}
