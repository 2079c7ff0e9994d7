namespace Modules.UiKit.Builder;

public enum BuilderMode
{
    None = 0,
    /// <summary>Something new is being shown.</summary>
    NewUnlock = 1,
    /// <summary>The player looks around.</summary>
    FreeLook = 2,
}

/// <summary>What the game tells the builder on each visit.</summary>
public interface IBuilderSettings : IScreenSettings;

/// <summary>The places that the player decorates with what he has won.</summary>
public interface IBuilderService
{
    IBuilderSettings? Settings { get; }
    BuilderEvents Events { get; }
    BuilderDecorEvents DecorEvents { get; }
    BuilderMode Mode { get; }

    /// <summary>Called before each visit.</summary>
    void Initialize(IBuilderSettings? settings);

    /// <summary>Begins to show what is new; false if nothing is.</summary>
    bool TryShowUnlock();

    void StartFreeLook(bool keepCameraPosition = false);
}
