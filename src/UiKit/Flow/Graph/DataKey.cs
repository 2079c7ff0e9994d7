namespace Modules.UiKit.FlowKit;

/// <summary>Paths of the data-state store.</summary>
public static class DataKey
{
    public const string Keys = "player.keys";
}
