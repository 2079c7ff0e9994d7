namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The paths of the pack's balances in the data-state store. Each is also the id of a reward in that currency.</summary>
public static class CurrencyKeys
{
    public const string Soft = "Soft", Hard = "Hard", Hammers = "Hammers";
}
