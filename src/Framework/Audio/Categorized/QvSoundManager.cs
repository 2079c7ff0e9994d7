using Engine;

/// <summary>
/// The bridge to a pool of native sound sources outside the engine, which knows each sound by a unique ID. This platform has no such
/// pool: the entry points are empty, nothing is heard, and no sound is ever reported as ended.
/// </summary>
public static class QvSoundManager
{
    public const int SOURCE_AMOUNT = 28;

    static readonly PerWorld<State> state = new(() => new State());

    /// <summary>The shape of the callbacks that the native pool gets.</summary>
    public delegate void QvCallbackDelegate(string text);

    /// <summary>Raised with the ID of a sound that has ended, on the thread that reports it.</summary>
    public static event Action<string>? OnStoppedSound
    {
        add => state.Value.Stopped += value;
        remove => state.Value.Stopped -= value;
    }

    /// <summary>Raised with the text of a native error, on the thread that reports it.</summary>
    public static event Action<string>? OnErrorSound
    {
        add => state.Value.Failed += value;
        remove => state.Value.Failed -= value;
    }

    /// <summary>Starts the pool, once. Every other operation does it first.</summary>
    public static void Initialize()
    {
        if (state.Value.IsInitialized) return;
        QvSoundsManagerInit(SOURCE_AMOUNT, StopCallback, ErrorCallback);
        state.Value.IsInitialized = true;
    }

    /// <summary>Plays a file once, under its name as the ID.</summary>
    public static void PlaySound(string fileName) =>
        PlaySound(fileName, fileName, volume: 1, pitch: 1, looped: false, Vector3.Zero, minDistance: 0, maxDistance: 0, rolloff: 0);

    public static void PlaySound(string uid, string filePath, float volume, float pitch, bool looped, Vector3 position, float minDistance,
        float maxDistance, float rolloff)
    {
        Initialize();
        QvSoundsManagerPlaySound(uid, filePath, volume, pitch, looped, position.X, position.Y, position.Z,
            minDistance, maxDistance, rolloff);
    }

    public static void UpdateSound(string uid, float volume, float pitch, bool looped, Vector3 position, float minDistance,
        float maxDistance, float rolloff)
    {
        Initialize();
        QvSoundsManagerUpdateSound(uid, volume, pitch, looped, position.X, position.Y, position.Z, minDistance, maxDistance, rolloff);
    }

    public static void StopSound(string uid)
    {
        Initialize();
        QvSoundsManagerStopSound(uid);
    }

    public static void PauseSound(string uid, bool pause)
    {
        Initialize();
        QvSoundsManagerPauseSound(uid, pause);
    }

    public static void SetListenerPosition(Vector3 position)
    {
        Initialize();
        QvSoundsManagerSetListenerPosition(position.X, position.Y, position.Z);
    }

    internal static void StopCallback(string uid) => state.Value.RaiseStopped(uid);

    internal static void ErrorCallback(string error)
    {
        CustomDebug.Log(error);
        state.Value.RaiseFailed(error);
    }

    static void QvSoundsManagerInit(int sources, QvCallbackDelegate onStopped, QvCallbackDelegate onError) { }

    static void QvSoundsManagerPlaySound(string uid, string filePath, float volume, float pitch, bool looped, float x, float y, float z,
        float minDistance, float maxDistance, float rolloff)
    { }

    static void QvSoundsManagerUpdateSound(string uid, float volume, float pitch, bool looped, float x, float y, float z,
        float minDistance, float maxDistance, float rolloff)
    { }

    static void QvSoundsManagerStopSound(string uid) { }

    static void QvSoundsManagerPauseSound(string uid, bool pause) { }

    static void QvSoundsManagerSetListenerPosition(float x, float y, float z) { }

    sealed class State
    {
        public bool IsInitialized;

        public event Action<string>? Stopped;
        public event Action<string>? Failed;

        public void RaiseStopped(string uid) => Stopped?.Invoke(uid);

        public void RaiseFailed(string error) => Failed?.Invoke(error);
    }
}
