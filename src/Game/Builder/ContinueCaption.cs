using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>
/// The caption of the button that ends an unlock show; "CONTINUE" only where it leads back to the game. The decor list is announced as a
/// step, not by name: players who took it for an offer went looking for another way out.
/// </summary>
public sealed class ContinueCaption : BuilderComponent
{
    [Authored] public Label label = null!;

    static bool IsDecorNext => Service.DecorService.HaveAvailableToUnlock && Service.Settings!.ShouldShowDecorAfterUnlock
        && RewardedVideoPlacements.IsOffered(RewardedVideoPlacements.BuilderDecor);

    protected override void OnEnabled()
    {
        if (Service.Mode != BuilderMode.NewUnlock) return;
        label.Text = Service.UnlockService.GetNextUnlockItemData() != null ? "{hammer} BUILD" : IsDecorNext ? "NEXT" : "CONTINUE";
    }
}
