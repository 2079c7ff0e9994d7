namespace Modules.UiKit;

/// <summary>Base of all that is shown over a screen.</summary>
public class UiPopup : UiBaseItem<UiPopupType.PopupDefinition>
{
    protected void CloseItself() => UiManager?.Hide(ItemType.popupType!, null, null);
}
