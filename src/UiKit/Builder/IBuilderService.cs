namespace Modules.UiKit.Builder;

public enum BuilderMode
{
    None = 0,

    /// <summary>An unlock show is running, or waits for its continue button.</summary>
    NewUnlock = 1,

    /// <summary>The player scrolls, zooms and takes decor.</summary>
    FreeLook = 2,
}

/// <summary>The builder service: the world that the player builds with stars, its unlock shows and its free look.</summary>
public interface IBuilderService
{
    IBuilderSettings? Settings { get; }
    BuilderEvents Events { get; }
    TrophiesService TrophiesService { get; }
    BuilderDecorEvents DecorEvents { get; }
    BuilderDecorService DecorService { get; }
    BuilderUnlockService UnlockService { get; }
    BuilderMode Mode { get; }

    /// <summary>Stores the game's settings. Call it before each visit.</summary>
    void Initialize(IBuilderSettings? settings);

    /// <summary>Whether a trophy, a location and an item all wait to be shown.</summary>
    bool CanUnlock();

    /// <summary>Starts the next unlock show; false if none is pending.</summary>
    bool TryShowUnlock();

    /// <exception cref="InvalidOperationException">The builder is open already.</exception>
    void StartFreeLook(bool keepCameraPosition = false);

    /// <summary>Ends the current mode, as the continue and close buttons do. After a show, the next one may start.</summary>
    void HideBuilder();
}
