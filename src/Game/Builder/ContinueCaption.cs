using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>The caption of the button that ends an unlock show. Where the visit goes on, it says with what.</summary>
public sealed class ContinueCaption : BuilderComponent
{
    [Authored] public Label label = null!;

    static bool IsDecorNext => Service.DecorService.HaveAvailableToUnlock && Service.Settings!.ShouldShowDecorAfterUnlock
        && RewardedVideoPlacements.IsOffered(RewardedVideoPlacements.BuilderDecor);

    protected override void OnEnabled()
    {
        if (Service.Mode != BuilderMode.NewUnlock) return;
        label.Text = Service.UnlockService.GetNextUnlockItemData() != null ? "{hammer} BUILD" : IsDecorNext ? "DECORATE" : "CONTINUE";
    }
}
