namespace Modules.UiKit;

/// <summary>Base of all that fills the whole window; one is shown at a time.</summary>
public class UiScreen : UiBaseItem<UiScreenType.ScreenDefinition>
{
    protected void CloseItself() => UiManager?.Hide(ItemType.screenType!, null, null);
}
