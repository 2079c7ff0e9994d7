using Modules.UiKit;

namespace Gameplay;

/// <summary>The same under the name by which effects of levels know it.</summary>
public sealed class PartsPrewarm : VfxPrewarm;
