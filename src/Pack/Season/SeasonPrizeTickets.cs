using Modules.General;
using Modules.Trellis.Ioc;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardType;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The spins and strikes that were claimed on the track and not yet played. A claim is saved before its popup opens, so each stays
/// here until the popup has credited a prize, and a game that was closed in between offers it again.
/// </summary>
static class SeasonPrizeTickets
{
    const string KeyPrefix = "season_event_tickets_";

    static readonly SeasonEventRewardType[] kinds = [PowerMeter, SpinRouletteWeaponSkin, SpinRouletteGems, SpinRouletteCharacterSkin];

    public static bool HasLeftOver => Array.Exists(kinds, static kind => Count(kind) > 0);

    /// <summary>Saves a ticket and opens its popup.</summary>
    public static void Issue(SeasonEventRewardType kind, ISeasonEventSettings settings)
    {
        Change(kind, 1);
        Open(kind, settings);
    }

    /// <summary>Opens the popup of one ticket that is left over, if there is any.</summary>
    public static void OpenLeftOver(ISeasonEventSettings settings)
    {
        if (Array.Find(kinds, static kind => Count(kind) > 0) is not None and var kind) Open(kind, settings);
    }

    static int Count(SeasonEventRewardType kind) => Math.Max(DataStateService.Instance.Get<int>(KeyPrefix + kind), 0);

    static void Change(SeasonEventRewardType kind, int by) => DataStateService.Instance.Set(KeyPrefix + kind, Count(kind) + by);

    static void Open(SeasonEventRewardType kind, ISeasonEventSettings settings)
    {
        ISubscriptionToken? token = null;
        bool isUsed = false;
        var popup = new ScreenStateEvents();
        popup.OnShow += () => token = kind == PowerMeter
            ? EventDispatcher.Subscribe<PowerMeterOnHitStart>(_ => Use())
            : EventDispatcher.Subscribe<RouletteOnSpinStart>(_ => Use());
        popup.OnHide += () => EventDispatcher.Unsubscribe(token);

        var ui = Services.GetRequiredService<IUiManager>();
        if (kind == PowerMeter) ui.Show(UiPopupType.PowerMeter, settings.PowerMeterSettings, popup);
        else ui.Show(UiPopupType.RoulettePopup, WheelOf(kind, settings), popup);

        void Use()
        {
            if (!isUsed) Change(kind, -1);
            isUsed = true;
        }
    }

    static TesselRouletteSettings WheelOf(SeasonEventRewardType kind, ISeasonEventSettings settings) => kind switch
    {
        SpinRouletteWeaponSkin => settings.SpinRouletteWeaponSkinSettings,
        SpinRouletteGems => settings.SpinRouletteGemsSettings,
        _ => settings.SpinRouletteCharacterSkinSettings,
    };
}
