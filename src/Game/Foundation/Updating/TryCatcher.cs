using Engine;

/// <summary>A guard that runs an action, catches any exception, and logs it with the owner's path and the step reached.</summary>
public sealed class TryCatcher
{
    /// <summary>Set by the guarded code as it goes, for the log.</summary>
    public sealed class TryCatcherFollower
    {
        public int Step { get; set; } = -1;
        public string? StrValue { get; set; } = "";

        public void Set(int step) => Step = step;

        public void Set(string? strValue) => StrValue = strValue;

        public string AsString() => string.IsNullOrEmpty(StrValue) ? $"STEP: {Step}" : $"STEP: {Step} STR: {StrValue}";
    }

    readonly TryCatcherFollower follower = new();

    public TryCatcher(Action<TryCatcherFollower>? tryingAction) => Init(null, tryingAction);

    public TryCatcher(SceneObject? owner, Action<TryCatcherFollower>? tryingAction) => Init(owner, tryingAction);

    /// <summary>Runs another action. Per-frame callers keep the guard and the delegate, to avoid allocations.</summary>
    public void Init(SceneObject? owner, Action<TryCatcherFollower>? tryingAction)
    {
        follower.Step = -1;
        follower.StrValue = "";
        try
        {
            tryingAction?.Invoke(follower);
        }
        catch (Exception error)
        {
            string ownerDescription = owner == null ? "" : $" on {GetGOPath(owner.Transform)}";
            Log.Error($"TryCatcher event: {error.Message}{ownerDescription} with follower = {follower.AsString()}", owner);
        }
    }

    public static string GetGOPath(Transform transform) => transform.SceneObject.Path;
}
