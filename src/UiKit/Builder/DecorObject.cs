using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Props of a location that are taken one by one.</summary>
public class DecorObject : Component;
