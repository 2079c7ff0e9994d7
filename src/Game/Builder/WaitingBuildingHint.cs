using Engine;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>
/// The hint in free look for a player who has the stars for a building. Only a win offers one, and the game may have been closed
/// between the last win and its offer.
/// </summary>
public sealed class WaitingBuildingHint : BuilderComponent
{
    [Authored] public SceneObject hint = null!;

    protected override void OnEnabled() =>
        hint.SetActive(Service.Mode == BuilderMode.FreeLook && Service.UnlockService.GetNextUnlockItemData() != null);
}
