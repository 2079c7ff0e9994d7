/*
 * Fills in the reward sprite and the pet title from the settings, after SimplePopup has dropped
 * the close callback of the last use.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Explains the season and shows its main reward.</summary>
public class InfoPopup : SimplePopup
{
    [Authored] public Image rewardImage = null!;
    [Authored] public SceneObject newPetTitle = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        // Settings are required here: null passes the cast but throws at the next line.
        var settings = (IInfoPopupSettings)screenSettings!;
        rewardImage.ShowNative(settings.RewardImage);
        newPetTitle.SetActive(settings.HasPet);
    }
}
