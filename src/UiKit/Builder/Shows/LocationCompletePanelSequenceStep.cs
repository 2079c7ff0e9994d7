namespace Modules.UiKit.Builder;

/// <summary>A step that announces a complete location on a panel, until the player continues.</summary>
public class LocationCompletePanelSequenceStep : PanelSequenceStepBase
{
    protected override NewTrophyUnlockPanel? CreatePanel() => NewTrophyUnlockPanel.CreateForCompleteLocation();
}
