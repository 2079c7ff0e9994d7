/*
 * Events that carry a switch's new value, dispatched by PlayerSwitches after storing it.
 */
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

public sealed record SoundValueChanged(bool isOn) : IEvent;

public sealed record MusicValueChanged(bool isOn) : IEvent;

public sealed record VibrationValueChanged(bool isOn) : IEvent;
