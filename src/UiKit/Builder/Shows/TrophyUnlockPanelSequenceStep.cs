namespace Modules.UiKit.Builder;

/// <summary>A step that announces a trophy on a panel, until the player continues.</summary>
public class TrophyUnlockPanelSequenceStep(string trophyType) : PanelSequenceStepBase
{
    protected override NewTrophyUnlockPanel? CreatePanel() => NewTrophyUnlockPanel.Create(trophyType);
}
