/*
 * Holds the aliases that ExecuteTransition matches against the current state's transitions and
 * then the any-state ones. An alias works only where a transition was given the same string.
 */
namespace Modules.UiKit.FlowKit;

/// <summary>Names by which code runs a transition.</summary>
public static class Transition
{
    public const string ToMain = "to_main";
    public const string ToGameplay = "to_gameplay";
    public const string ToResult = "to_result";
    public const string ToVipShop = "to_vip_shop";
    public const string ToLottery = "to_lottery";

    /// <summary>Leads to the gallery.</summary>
    public const string ToShop = "to_shop";
    public const string ToPowerMeter = "to_power_meter";
    public const string ToRoulette = "to_roulette";
    public const string ToBuilder = "to_builder_free_look";
    public const string ToBuilderUnlock = "to_builder_unlock";
    public const string ToSettings = "to_settings";
    public const string ToPause = "to_pause";
    public const string ToLose = "to_lose";
    public const string ToRateUs = "to_rate_us";
    /// <summary>
    /// The value is plural, unlike the field and State.Collection, so neither can be used to derive
    /// it.
    /// </summary>
    public const string ToCollection = "to_collections";
}
