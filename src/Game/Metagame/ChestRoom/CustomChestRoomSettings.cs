using Modules.UiKit;

/// <summary>The prizes of the nine chests.</summary>
public sealed class CustomChestRoomSettings : IScreenSettings
{
    public void GeneratePrizes() { }
}
