using Engine;

namespace Modules.UiKit.Builder;

/// <summary>One entry in the list of decor.</summary>
public class DecorCell : Component;
