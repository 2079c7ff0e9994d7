namespace Engine.Animation;

/// <summary>
/// Moves plain objects by their paths below the animator, "self" being the animator's own: "Panel/Star 0 0 90" turns,
/// "Panel/Star.at 0 1" shifts and "Panel/Star.scale 2" stretches it, each from how it stood at first; "Panel/Star.active 0"
/// hides it, and what else there is its components say (<see cref="IAnimated"/>). Only what has changed is set, so that
/// others may move the same object while no clip does.
/// </summary>
sealed class ObjectPoser : IPosable
{
    readonly List<(int Channel, Action<Vector3> Set)> moves = [];
    readonly Vector3[] last;

    public ObjectPoser(Transform root, AnimatorController controller)
    {
        foreach (int channel in controller.States.SelectMany(state => state.Clip.Tracks).Select(track => track.Channel).Distinct())
        {
            string name = Channel.Name(channel), path = Channel.PartOf(name);
            if ((path is "" or "self" ? root : root.Find(path)) is not { } part)
                Log.Warning($"The clips of \"{controller.Name}\" move \"{path}\", which is not below \"{root.SceneObject.Path}\".", root);
            else if (Setter(part, Channel.PropertyOf(name)) is { } set) moves.Add((channel, set));
            else Log.Warning($"The clips of \"{controller.Name}\" ask for \"{name}\", which nothing there has.", part);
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
        for (int i = 0; i < last.Length; i++) moves[i].Set(Channel.Rest(moves[i].Channel));
    }

    static Action<Vector3>? Setter(Transform part, string property)
    {
        var (place, turn, size) = (part.LocalPosition, part.LocalAngles, part.LocalScale);
        switch (property)
        {
            case "": return value => part.LocalAngles = turn + value;
            case "at": return value => part.LocalPosition = place + value;
            case "scale": return value => part.LocalScale = size * value;
            case "active": return value => part.SceneObject.SetActive(value.X >= .5f);
        }
        foreach (var component in part.SceneObject.Components)
            if (component is IAnimated animated && animated.Setter(property) is { } set) return set;
        return null;
    }
}
