using Engine;
using Engine.Interface;

namespace Modules.Advertising.Simulator;

/// <summary>The simulator's banner.</summary>
public sealed class BannerView : Component
{
    /// <summary>The format of the text; its argument is the placement.</summary>
    [Authored] public string bannerDescription = "BANNER: {0}";
    [Authored] public RectTransform viewRect = null!;
    [Authored] public Label viewText = null!;

    /// <summary>The orientation of the simulated device. The game's own screen is always portrait.</summary>
    public DeviceOrientation Orientation { get; set; }

    public void Show(CustomBannerSettings bannerSettings, string placementName)
    {
        var layout = new BannerViewSettings(bannerSettings, Orientation);
        viewRect.At(layout.anchor, layout.positionShift.X, layout.positionShift.Y, layout.size.X, layout.size.Y);
        viewText.Text = string.Format(bannerDescription, placementName);
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);
}
