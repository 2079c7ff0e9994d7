namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The paths of the pack's balances in the data-state store. Each is also the id of a reward in that currency.</summary>
public static class CurrencyKeys
{
    public const string Soft = "Soft", Hard = "Hard", Hammers = "Hammers", Rolls = "Rolls";

    /// <summary>In the order of a full currency bar.</summary>
    public static string[] All => [Soft, Hard, Hammers, Rolls];
}
