/*
 * Computes where a fake banner goes on the screen, once, in the constructor. The size is scaled to
 * the device's density first, because the offset depends on it; the offset then keeps the banner
 * inside its edge and clear of the home button and notch areas.
 */
using static Modules.Advertising.Simulator.CustomBannerSettings;
using static Modules.Advertising.Simulator.CustomBannerSettings.BannerPosition;

namespace Modules.Advertising.Simulator;

public enum DeviceOrientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight }

/// <summary>The rectangle of a fake banner: its size, and its centre's offset from an anchor on the screen's edge, in pixels.</summary>
public sealed class BannerViewSettings
{
    /// <summary>The density at which a density-independent unit is one pixel.</summary>
    const float BaseDpi = 160;

    public readonly Vector2 size, anchor, positionShift;

    public BannerViewSettings(CustomBannerSettings banner, DeviceOrientation orientation)
    {
        // The scale is a whole number: 463 / 160 = 2.89 rounds to 3, so 320x50 becomes 960x150.
        size = BaseSize(banner) * MathF.Round(banner.CurrentDeviceDPI / BaseDpi);
        bool isTop = banner.position is Top or TopLeft or TopRight;
        bool isLeft = banner.position is TopLeft or BottomLeft;
        bool isRight = banner.position is TopRight or BottomRight;
        anchor = new(isLeft ? 0 : isRight ? 1 : .5f, isTop ? 1 : 0);
        // Moves the centre inwards by half the size. At the bottom, a height of 150 and a home
        // area of 44 give 75 + 44 = 119 upwards.
        positionShift = (new Vector2(.5f) - anchor) * size + new Vector2(0, isTop ? 0 : banner.HomeButtonAreaSize);
        // The notch counts only when the banner lies on the edge where this orientation puts it.
        // Top in portrait, with height 150 and notch 63, gives -75 - 63 = -138.
        positionShift += banner.NotchAreaSize * orientation switch
        {
            DeviceOrientation.Portrait when isTop => -Vector2.UnitY,
            DeviceOrientation.PortraitUpsideDown when !isTop => Vector2.UnitY,
            DeviceOrientation.LandscapeLeft when isRight => -Vector2.UnitX,
            DeviceOrientation.LandscapeRight when isLeft => Vector2.UnitX,
            _ => Vector2.Zero,
        };
    }

    static Vector2 BaseSize(CustomBannerSettings banner) => banner.sizeType switch
    {
        BannerSizeType.BannerType_320x50 => new(320, 50),
        BannerSizeType.BannerType_300x250 => new(300, 250),
        BannerSizeType.BannerType_728x90 => new(728, 90),
        BannerSizeType.BannerType_160x600 => new(160, 600),
        _ => banner.customBannerSize,
    };
}
