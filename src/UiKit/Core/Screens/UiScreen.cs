namespace Modules.UiKit;

/// <summary>The base of all screens; one is shown at a time.</summary>
public class UiScreen : UiBaseItem<UiScreenType.ScreenDefinition>
{
    protected void CloseItself() => UiManager?.Hide(ItemType.screenType!, null, null);
}
