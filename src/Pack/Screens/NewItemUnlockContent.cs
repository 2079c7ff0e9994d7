using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the popup that presents an item won in one of the pack's screens.</summary>
sealed class NewItemUnlockContent : ContentModule
{
    public override void Register() =>
        UiItemTemplate.RegisterPopup<UiPopupUnlock>(UiPopupType.NewItemUnlock, static popup => UnlockPopupContent.Build(popup));
}
