namespace Engine.Animation;

/// <summary>
/// Applies poses to plain objects by their paths below the animator ("self" is its own object): "Panel/Star 0 0 90" rotates,
/// "Panel/Star.at 0 1" translates and "Panel/Star.scale 2" scales; <see cref="ObjectProperties"/> has the rest. Values are
/// relative to the initial state. Only changed values are set, so other code may move an object while no clip does.
/// </summary>
sealed class ObjectPoser : IPosable
{
    readonly List<(int Channel, Action<Vector3> Set)> bindings = [];
    readonly Vector3[] last;

    /// <param name="root">The transform that the paths start from.</param>
    /// <param name="name">The name of the clips' owner, for messages.</param>
    /// <param name="clips">All clips that may be played.</param>
    public ObjectPoser(Transform root, string name, IEnumerable<Clip> clips)
    {
        foreach (int channel in clips.SelectMany(clip => clip.Tracks).Select(track => track.Channel).Distinct())
        {
            string moved = Channel.Name(channel), path = Channel.TargetOf(moved);
            if ((path is "" or "self" ? root : root.Find(path)) is not { } target)
                Log.Warning($"The clips of \"{name}\" move \"{path}\", which is not below \"{root.SceneObject.Path}\".", root);
            else if (ObjectProperties.Setter(target, Channel.PropertyOf(moved)) is { } set) bindings.Add((channel, set));
            else Log.Warning($"The clips of \"{name}\" ask for \"{moved}\", which nothing there has.", target);
        }
        last = [.. bindings.Select(move => Channel.RestValue(move.Channel))];
    }

    public bool HasProceduralMotion => false;

    public void ApplyPose(Pose pose, float seconds)
    {
        for (int i = 0; i < last.Length; i++)
        {
            var value = pose[bindings[i].Channel];
            if (value == last[i]) continue;
            last[i] = value;
            bindings[i].Set(value);
        }
    }

    /// <summary>Restores every animated property to its initial value.</summary>
    public void Restore()
    {
        for (int i = 0; i < last.Length; i++) bindings[i].Set(last[i] = Channel.RestValue(bindings[i].Channel));
    }
}
