namespace Engine.Animation;

/// <summary>
/// Moves plain objects by their paths below the animator, "self" being the animator's own: "Panel/Star 0 0 90" turns,
/// "Panel/Star.at 0 1" shifts and "Panel/Star.scale 2" stretches it; <see cref="ObjectProperties"/> has the rest. All counts
/// from how it was at first. Only what has changed is set, so that others may move the same object while no clip does.
/// </summary>
sealed class ObjectPoser : IPosable
{
    readonly List<(int Channel, Action<Vector3> Set)> moves = [];
    readonly Vector3[] last;

    /// <param name="root">What the paths begin at.</param>
    /// <param name="name">Of the clips' owner, for messages.</param>
    /// <param name="clips">All that will be played.</param>
    public ObjectPoser(Transform root, string name, IEnumerable<Clip> clips)
    {
        foreach (int channel in clips.SelectMany(clip => clip.Tracks).Select(track => track.Channel).Distinct())
        {
            string moved = Channel.Name(channel), path = Channel.PartOf(moved);
            if ((path is "" or "self" ? root : root.Find(path)) is not { } part)
                Log.Warning($"The clips of \"{name}\" move \"{path}\", which is not below \"{root.SceneObject.Path}\".", root);
            else if (ObjectProperties.Setter(part, Channel.PropertyOf(moved)) is { } set) moves.Add((channel, set));
            else Log.Warning($"The clips of \"{name}\" ask for \"{moved}\", which nothing there has.", part);
        }
        last = [.. moves.Select(move => Channel.Rest(move.Channel))];
    }

    public bool IsAlive => false;

    public void Take(Pose pose, float seconds)
    {
        for (int i = 0; i < last.Length; i++)
        {
            var value = pose[moves[i].Channel];
            if (value == last[i]) continue;
            last[i] = value;
            moves[i].Set(value);
        }
    }

    /// <summary>Puts everything back to where it was found.</summary>
    public void Release()
    {
        for (int i = 0; i < last.Length; i++) moves[i].Set(last[i] = Channel.Rest(moves[i].Channel));
    }
}
