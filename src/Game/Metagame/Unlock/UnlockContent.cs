using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the popup that presents a new reward.</summary>
sealed class UnlockContent : ContentModule
{
    public override void Register() => UiItemTemplate.RegisterPopup<RewardScreen>(UiPopupType.Unlock, RewardTemplate.Build);
}
