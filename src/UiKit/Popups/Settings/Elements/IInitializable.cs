namespace Modules.UiKit.ElementUi;

/// <summary>An element that is set up, without settings, before it is shown.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>An element that lets go of its listeners and tweens when it is hidden.</summary>
public interface IDeinitializable
{
    void Deinitialize();
}
