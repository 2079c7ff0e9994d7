/*
 * Creates the room from its template in Initialize, passes the settings and the shared service to
 * the room's controller, and destroys the room when the screen is disabled. Rewards are composed
 * by the controller, and the screen reads them back from it.
 */
using Engine;

namespace Modules.UiKit;

/// <summary>The power meter with a 3D meter, which is created anew for each showing. The game's own is flat.</summary>
public class PowerMeter3DScreen : PowerMeterScreenBase
{
    [Authored] public SceneObject powerMeterRoomPrefab = null!;

    protected SceneObject? powerMeterRoom;
    protected IPowerMeter3DSettings? powerMeter3DSettings;
    protected PowerMeter3DController powerMeterController = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        powerMeter3DSettings = (IPowerMeter3DSettings?)screenSettings;
        // Without settings no room is made, and the controller isn't set.
        if (powerMeter3DSettings is not { } settings) return;
        ResetStrikes(settings);
        powerMeterRoom = Instantiate(powerMeterRoomPrefab, settings.PowerMeterRoot ?? Transform);
        powerMeterController = powerMeterRoom.GetComponent<PowerMeter3DController>()!;
        powerMeterController.Initialize(settings, powerMeterService, settings.PowerMeterType);
    }

    /// <summary>
    /// Needs an earlier Initialize with settings, since the controller composes the rewards there;
    /// index counts from zero.
    /// </summary>
    protected override Reward GetRewardItem(int index) => powerMeterController.Rewards[index];

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Destroy(powerMeterRoom);
        powerMeterRoom = null;
    }
}
