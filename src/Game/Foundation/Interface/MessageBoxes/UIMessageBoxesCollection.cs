/*
 * Shows a button that raises the player's level by one per click, and polls the level each frame
 * so that the caption follows a change from anywhere.
 */
using Engine;
using Engine.Interface;

/// <summary>The developers' box for raising the level.</summary>
public sealed class UIMessageBoxesCollection : UIMessageBox
{
    [Authored] public Button CloseButton = null!, ButtonAddLevel = null!;
    [Authored] public Label ButtonAddLevelCaption = null!;

    /// <summary>
    /// Differs from a level of 0 or more, so the first frame writes the caption.
    /// </summary>
    int shownLevel = -1;

    public void Init()
    {
        CloseButton.Clicked += Close;
        ButtonAddLevel.Clicked += static () => Env.Instance.Inventory.IncreaseLevel();
    }

    protected override void OnFrame()
    {
        int level = Env.Instance.Inventory.Level;
        if (level == shownLevel) return;
        shownLevel = level;
        ButtonAddLevelCaption.Text = $"INCREASE LEVEL: {level}=>{level + 1}";
    }
}
