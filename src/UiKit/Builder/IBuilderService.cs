namespace Modules.UiKit.Builder;

public enum BuilderMode
{
    None = 0,

    /// <summary>Something new is being shown.</summary>
    NewUnlock = 1,

    /// <summary>The player looks around.</summary>
    FreeLook = 2,
}

/// <summary>The places that the player builds with the stars he has won.</summary>
public interface IBuilderService
{
    IBuilderSettings? Settings { get; }
    BuilderEvents Events { get; }
    TrophiesService TrophiesService { get; }
    BuilderDecorEvents DecorEvents { get; }
    BuilderDecorService DecorService { get; }
    BuilderUnlockService UnlockService { get; }
    BuilderMode Mode { get; }

    /// <summary>Called before each visit.</summary>
    void Initialize(IBuilderSettings? settings);

    /// <summary>Whether a trophy, a location and an item all wait to be shown.</summary>
    bool CanUnlock();

    /// <summary>Begins to show what is new; false if nothing is.</summary>
    bool TryShowUnlock();

    void StartFreeLook(bool keepCameraPosition = false);

    /// <summary>Leaves it, as its own button does.</summary>
    void HideBuilder();
}
