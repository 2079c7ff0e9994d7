/*
 * Holds the string aliases that name states in the sequencer's alias-based calls, such as SetState
 * and GetState. They are compile-time constants, so an assembly that uses them keeps the old value
 * until it is rebuilt.
 */
namespace Modules.UiKit.FlowKit;

/// <summary>Names of the states.</summary>
public static class State
{
    public const string Loader = "loader";
    public const string RunsCounter = "rc";
    public const string Main = "main";
    /// <summary>
    /// The value differs from the field name, so look up by the constant, not by a string made from
    /// its name.
    /// </summary>
    public const string Game = "gameplay";
    public const string Settings = "settings";
    public const string ResultWin = "win";
    public const string SingleChest = "single_chest";
    public const string NineChest = "nine_chest";
    public const string Roulette = "roulette";
    public const string PowerMeter = "powermeter";
    public const string ItemStore = "item_store";
    public const string VipShop = "vip_shop";
    public const string Lottery = "lottery";
    public const string Collection = "collection";
    public const string BuilderFreeLook = "builder_free_look";
    public const string BuilderUnlock = "builder_unlock";
    public const string RateUs = "rate_us";
    public const string Lose = "lose";
    public const string Pause = "pause";
}
