using Engine;

namespace Modules.UiKit.ElementUi;

/// <summary>An element of a <see cref="SettingsScreen"/>, initialised with each show and deinitialised with each hide.</summary>
public abstract class BaseSettingsElementUi : Component, IDeinitializable
{
    protected IScreenSettings? ScreenSettings { get; private set; }

    public virtual void Initialize(IScreenSettings? screenSettings) => ScreenSettings = screenSettings;

    public virtual void Deinitialize() { }
}
