using Modules.UiKit;

namespace Gameplay;

/// <summary>The <see cref="VfxPrewarm"/> of level effects: it loops the particle system on its object.</summary>
public sealed class PartsPrewarm : VfxPrewarm;
