using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The level's number, and a mark for each of its sub-levels.</summary>
public sealed class LevelInfo : Component
{
    [Authored] public SubLevelBarManager subLevelBarManager = null!;
    [Authored] public Label levelText = null!;

    /// <summary>What stands before the number.</summary>
    [Authored] public string textBeforeLevel = "";

    public void Init(int level, int amountSubLevels, int amountPassed)
    {
        subLevelBarManager.Init(amountSubLevels, amountPassed);
        levelText.Text = $"{textBeforeLevel}{level}";
    }

    public void MarkSubLevelAsDone() => subLevelBarManager.MarkSubLevelAsDone();
}
