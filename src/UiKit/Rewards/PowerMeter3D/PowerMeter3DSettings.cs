using Engine;

namespace Modules.UiKit;

/// <summary>The variants of the 3D meter's model.</summary>
public enum PowerMeterType { Outline = 0, NoOutline = 1 }

/// <summary>The settings of the 3D power meter.</summary>
public interface IPowerMeter3DSettings : IPowerMeterSettings
{
    PowerMeterType PowerMeterType { get; }

    /// <summary>The parent of the meter object; null for the screen itself.</summary>
    Transform? PowerMeterRoot { get; }
}

/// <inheritdoc cref="IPowerMeter3DSettings"/>
public sealed class PowerMeter3DSettings : PowerMeterSettings, IPowerMeter3DSettings
{
    public PowerMeterType PowerMeterType { get; set; }
    public Transform? PowerMeterRoot { get; set; }
}
