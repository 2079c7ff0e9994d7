namespace Modules.UiKit;

/// <summary>The order in which a pool tries several lists.</summary>
static class ListRotation
{
    /// <summary>The indices from the one after <paramref name="lastUsed"/> up to the last, then those before it, downwards.</summary>
    public static IEnumerable<int> After(int lastUsed, int count)
    {
        int start = lastUsed >= 0 && lastUsed < count - 1 ? lastUsed + 1 : 0;
        for (int i = 0; i < count; i++) yield return start + i < count ? start + i : count - 1 - i;
    }
}
