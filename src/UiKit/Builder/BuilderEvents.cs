namespace Modules.UiKit.Builder;

/// <summary>What happens in the builder, for its parts and for the game around it.</summary>
public sealed class BuilderEvents
{
    public event Action? BuilderShowed;
    public event Action<string>? LocationVisualUnlockFinished;
    public event Action<ItemUnlockInfo>? ItemUnlocked;
    public event Action? TrophyAppeared;

    /// <summary>The player has left the builder.</summary>
    public event Action? OnExit;

    public void ShowBuilder() => BuilderShowed?.Invoke();
    public void FinishUnlockLocationVisual(string locationId) => LocationVisualUnlockFinished?.Invoke(locationId);
    public void UnlockItem(ItemUnlockInfo info) => ItemUnlocked?.Invoke(info);
    public void AppearTrophy() => TrophyAppeared?.Invoke();
    public void Exit() => OnExit?.Invoke();

    public sealed record ItemUnlockInfo(string itemId, string variantId);
}
