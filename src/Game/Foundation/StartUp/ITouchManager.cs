/// <summary>Tells of touches on the game itself, and can hold them back. Pointers have numbers; places are pixels of the screen.</summary>
public interface ITouchManager
{
    event Action? OnTouchesLocked;
    event Action? OnTouchesUnlocked;
    event Action<int, Vector2>? OnTouchBegan;
    event Action<int, Vector2>? OnTouchEnded;
    event Action<int, Vector2>? OnTouchMoved;

    int TouchCount { get; }
    bool IsLocked { get; }

    void TouchBegan(int pointerId, Vector2 screenPosition);
    void TouchMoved(int pointerId, Vector2 screenPosition);
    void TouchEnded(int pointerId);
    void LockTouches();
    void UnlockTouches();
}
