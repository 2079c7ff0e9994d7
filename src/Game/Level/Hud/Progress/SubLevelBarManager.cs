/*
 * Builds the row of marks anew on each Init and then advances it by one mark per finished
 * sub-level.
 */
using Engine;

namespace Gameplay;

/// <summary>A row with a mark for each sub-level.</summary>
public sealed class SubLevelBarManager : Component
{
    [Authored] public SubLevelBarObject subLevelBarPrefab = null!;

    readonly List<SubLevelBarObject> subLevelBars = [];
    /// <summary>
    /// Number of passed sub-levels, and so also the index of the next mark. With 3 marks and 1
    /// passed, MarkSubLevelAsDone fills index 1 and makes index 2 the next.
    /// </summary>
    int passSubLevels;

    public void Init(int amountSubLevels, int amountPassed)
    {
        foreach (var bar in subLevelBars) Destroy(bar.SceneObject);
        subLevelBars.Clear();
        passSubLevels = amountPassed;
        for (int i = 0; i < amountSubLevels; i++)
        {
            var bar = Instantiate(subLevelBarPrefab, Transform);
            bar.SceneObject.SetActive(true);
            bar.Init(i + 1, isOnly: amountSubLevels == 1);
            if (i < amountPassed) bar.Fill(withAnimation: false);
            else bar.Empty(isNext: i == amountPassed);
            subLevelBars.Add(bar);
        }
    }

    public void MarkSubLevelAsDone()
    {
        // With all marks filled, or none built, there is nothing to advance.
        if (passSubLevels >= subLevelBars.Count) return;
        subLevelBars[passSubLevels++].Fill(withAnimation: true);
        if (passSubLevels < subLevelBars.Count) subLevelBars[passSubLevels].Empty(isNext: true);
    }
}
