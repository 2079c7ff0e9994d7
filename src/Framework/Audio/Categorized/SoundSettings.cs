using Engine;

/// <summary>
/// A parameter set of the older sound system: a sound object that never plays, and is only copied from. The screens' class of this name
/// is Modules.UiKit.SoundSettings.
/// </summary>
public sealed class SoundSettings : SoundObject;

/// <summary>Marks a scene object that groups parameter sets. It does nothing in any frame.</summary>
public sealed class SoundsSettings : Component;
