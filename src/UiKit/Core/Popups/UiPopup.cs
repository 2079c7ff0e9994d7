namespace Modules.UiKit;

/// <summary>The base of all popups, which stack above the active screen.</summary>
public class UiPopup : UiBaseItem<UiPopupType.PopupDefinition>
{
    protected void CloseItself() => UiManager?.Hide(ItemType.popupType!, null, null);
}
