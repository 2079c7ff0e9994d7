namespace Engine;

/// <summary>
/// The components that receive one hook, sorted by call order and then by age. A component added during a run is called from the
/// next run on; a removed one is not called again. Allocates nothing while the list is unchanged.
/// </summary>
sealed class CallList(int bit, Action<Component> call)
{
    static readonly Comparison<Component> byOrder = (a, b) =>
    {
        int order = a.Hooks.Order.CompareTo(b.Hooks.Order);
        return order != 0 ? order : a.InstanceId.CompareTo(b.InstanceId);
    };

    readonly List<Component> members = [], added = [];
    bool hasRemovals;

    public bool HasNew => added.Count > 0;

    public void Add(Component component)
    {
        if ((component.Listed & bit) != 0) return;
        component.Listed |= bit;
        added.Add(component);
    }

    public void Remove(Component component) => hasRemovals |= (component.Listed & bit) != 0;

    public void Run()
    {
        Update();
        for (int i = 0; i < members.Count;)
        {
            try
            {
                for (; i < members.Count; i++)
                {
                    var component = members[i];
                    if (component.IsRunning && component.IsStarted) call(component);
                }
            }
            catch (Exception error)
            {
                Log.Unhandled(error, members[i]);
                i++;
            }
        }
    }

    /// <summary>Calls the newly added components, each only once in its lifetime.</summary>
    public void RunOnce()
    {
        members.AddRange(added);
        added.Clear();
        members.Sort(byOrder);
        foreach (var component in members)
        {
            component.Listed &= ~bit;
            if (!component.IsRunning || component.IsStarted) continue;
            component.IsStarted = true;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, component);
            }
        }
        members.Clear();
    }

    void Update()
    {
        if (hasRemovals)
        {
            hasRemovals = false;
            foreach (var component in members) if (!component.IsRunning) component.Listed &= ~bit;
            members.RemoveAll(static component => !component.IsRunning);
        }
        if (added.Count == 0) return;
        added.Sort(byOrder);
        bool atTheEnd = members.Count == 0 || byOrder(members[^1], added[0]) < 0;
        members.AddRange(added);
        added.Clear();
        if (!atTheEnd) members.Sort(byOrder);
    }
}
