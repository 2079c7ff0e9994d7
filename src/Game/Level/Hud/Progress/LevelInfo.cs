using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The display of the level's number, with a mark for each sub-level.</summary>
public class LevelInfo : Component
{
    [Authored] public SubLevelBarManager subLevelBarManager = null!;
    [Authored] public Label levelText = null!;

    /// <summary>The label's prefix.</summary>
    [Authored] public string textBeforeLevel = "";

    public virtual void Init(int level, int amountSubLevels, int amountPassed)
    {
        subLevelBarManager.Init(amountSubLevels, amountPassed);
        levelText.Text = $"{textBeforeLevel}{level}";
    }

    public virtual void MarkSubLevelAsDone() => subLevelBarManager.MarkSubLevelAsDone();
}
