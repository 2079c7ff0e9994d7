using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the popups that present what was won in the pack's screens.</summary>
sealed class PackPopupsContent : ContentModule
{
    const string EarnedRow = "Pack/EarnedCurrency";
    const float NameY = -262, NameWidth = 600;

    public override void Register()
    {
        UiItemTemplate.RegisterPopup<TesselNewItemUnlock>(UiPopupType.NewItemUnlock, BuildUnlock);
        UiItemTemplate.RegisterPopup<CongratulationPopup>(UiPopupType.Congratulation, BuildCongratulation);
        Assets.Register(EarnedRow, static () => CongratulationLayout.CreateEntry().SceneObject);
    }

    static void BuildUnlock(TesselNewItemUnlock popup)
    {
        var sheet = UnlockPopupContent.Build(popup);
        popup.headerPrefixText = "New";
        popup.rewardTypeText = sheet.Title;
        popup.rewardNameText = Kit.Text(sheet.Sheet, "", TextStyles.Heading, NameWidth);
        popup.rewardNameText.Rect.At(Anchors.Center, 0, NameY);
    }

    static void BuildCongratulation(CongratulationPopup popup)
    {
        var layout = new CongratulationLayout(popup.Transform);
        UiItemTemplate.AddPop(popup, layout.Window, layout.Dim);
        UiItemTemplate.AddSound(popup, "BoothOpen", UiSoundTriggerType.OnEnable);
        UiItemTemplate.AddSound(layout.Claim, "Buy");
        popup.claimButton = layout.Claim;
        popup.mainReward = layout.MainReward;
        popup.earnedCurrenciesContainer = layout.Earned;
        popup.earnedCurrencyPrefab = Assets.Load<EarnedCurrency>(EarnedRow)!;
    }
}
