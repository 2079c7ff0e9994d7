namespace Modules.Advertising.Simulator;

/// <summary>A module that begins to load when its service has started.</summary>
public interface IAdsInitializer
{
    /// <summary>May be called on any thread.</summary>
    void Initialize();
}
