namespace Engine;

/// <summary>
/// Components that share a hook, by the order of their class and then by age. Who joins during a run is called from
/// the next run on; who leaves is not called again. Nothing is allocated while nobody comes or goes.
/// </summary>
sealed class CallList(int bit, Action<Component> call)
{
    static readonly Comparison<Component> byOrder = (a, b) =>
    {
        int order = a.Hooks.Order.CompareTo(b.Hooks.Order);
        return order != 0 ? order : a.InstanceId.CompareTo(b.InstanceId);
    };

    readonly List<Component> members = [], joining = [];
    bool someLeft;

    public bool HasNew => joining.Count > 0;

    public void Add(Component part)
    {
        if ((part.Listed & bit) != 0) return;
        part.Listed |= bit;
        joining.Add(part);
    }

    public void Leave(Component part) => someLeft |= (part.Listed & bit) != 0;

    public void Run()
    {
        Update();
        for (int i = 0; i < members.Count;)
        {
            try
            {
                for (; i < members.Count; i++)
                {
                    var part = members[i];
                    if (part.IsRunning && part.IsStarted) call(part);
                }
            }
            catch (Exception error)
            {
                Log.Unhandled(error, members[i]);
                i++;
            }
        }
    }

    /// <summary>Calls the new ones, each only once in its life.</summary>
    public void RunOnce()
    {
        members.AddRange(joining);
        joining.Clear();
        members.Sort(byOrder);
        foreach (var part in members)
        {
            part.Listed &= ~bit;
            if (!part.IsRunning || part.IsStarted) continue;
            part.IsStarted = true;
            try
            {
                call(part);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, part);
            }
        }
        members.Clear();
    }

    void Update()
    {
        if (someLeft)
        {
            someLeft = false;
            foreach (var part in members) if (!part.IsRunning) part.Listed &= ~bit;
            members.RemoveAll(static part => !part.IsRunning);
        }
        if (joining.Count == 0) return;
        joining.Sort(byOrder);
        bool atTheEnd = members.Count == 0 || byOrder(members[^1], joining[0]) < 0;
        members.AddRange(joining);
        joining.Clear();
        if (!atTheEnd) members.Sort(byOrder);
    }
}
