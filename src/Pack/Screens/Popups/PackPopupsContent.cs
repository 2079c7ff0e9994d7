/*
 * Ties two popup types and the earned row's asset key to the methods that build their templates.
 * BuildUnlock adds a name label to the kit's unlock popup.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the popups that present what was won in the pack's screens.</summary>
sealed class PackPopupsContent : ContentModule
{
    public override void Register()
    {
        UiItemTemplate.RegisterPopup<TesselNewItemUnlock>(UiPopupType.NewItemUnlock, BuildUnlock);
        UiItemTemplate.RegisterPopup<CongratulationPopup>(UiPopupType.Congratulation, CongratulationTemplate.Build);
        Assets.Register(CongratulationTemplate.EarnedRow, CongratulationTemplate.MakeEarnedRow);
    }

    static void BuildUnlock(TesselNewItemUnlock popup)
    {
        const float NameY = -262, NameWidth = 600;
        var sheet = UnlockPopupContent.Build(popup);
        popup.headerPrefixText = "New";
        // The sheet's own title serves as the type label, so TesselNewItemUnlock.Initialize
        // overwrites it with "New" and the reward's content type.
        popup.rewardTypeText = sheet.Title;
        popup.rewardNameText = Kit.Text(sheet.Sheet, "", TextStyles.Heading, NameWidth);
        popup.rewardNameText.Rect.At(Anchors.Center, 0, NameY);
    }
}
