/*
 * Describes the fake banner and the device it pretends to run on. BannerViewSettings turns these
 * values into a rectangle, reading the density and the two reserved areas through the properties
 * at the end, which apply the switches and fallbacks; the raw fields don't.
 */
using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>The size and place of the simulator's banner, and the simulated device.</summary>
public sealed class CustomBannerSettings : AdModuleSettings
{
    /// <summary>
    /// customBannerSize counts only when this is BannerType_Custom.
    /// </summary>
    public BannerSizeType sizeType = BannerSizeType.BannerType_320x50;
    public BannerPosition position = BannerPosition.Bottom;

    /// <summary>In density-independent units.</summary>
    public Vector2 customBannerSize;

    /// <summary>
    /// Switching an area off makes its property 0 and keeps the authored size.
    /// </summary>
    public bool useNotchArea = true;
    public float notchAreaSize = 63;
    public bool useHomeButtonArea = true;
    public float homeButtonAreaSize = 44;
    public DeviceDPI currentDeviceDPI = DeviceDPI.IphoneX;
    [DeviceDpi(DeviceDPI.Custom)] public int customDeviceDPI;

    public enum BannerSizeType { BannerType_320x50, BannerType_300x250, BannerType_728x90, BannerType_160x600, BannerType_Custom }

    public enum BannerPosition { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

    /// <summary>The values are dots per inch.</summary>
    public enum DeviceDPI
    {
        None = 0,
        Iphone5 = 326,
        Iphone7Plus = 401,
        IphoneX = 463,
        IphoneXr = 324,
        IphoneXsMax = 456,
        SamsungS8 = 568,
        XiaomiRN5 = 403,
        /// <summary>
        /// Marks the choice of customDeviceDPI; its number is never used as a density by
        /// CurrentDeviceDPI.
        /// </summary>
        Custom = 465,
    }

    public override AdModule ModuleType => AdModule.Banner;

    /// <summary>
    /// A named device gives its own value. None and Custom both take customDeviceDPI, or 463 if
    /// that is 0.
    /// </summary>
    public int CurrentDeviceDPI => currentDeviceDPI is not (DeviceDPI.None or DeviceDPI.Custom) ? (int)currentDeviceDPI
        : customDeviceDPI != 0 ? customDeviceDPI : (int)DeviceDPI.IphoneX;

    /// <summary>In pixels.</summary>
    public float NotchAreaSize => useNotchArea ? notchAreaSize : 0;

    /// <summary>In pixels.</summary>
    public float HomeButtonAreaSize => useHomeButtonArea ? homeButtonAreaSize : 0;
}
