using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace Showcases;

/// <summary>A landscape, and in a corner the depth texture of its camera: the further away, the redder.</summary>
public sealed class DepthShowcase : Showcase
{
    const float Share = .4f;

    public override void Build()
    {
        var lens = new Lens { Horizon = 3.2f };
        Diorama.AddCamera(LightingPresets.Day, default, 8, lens);
        Land.Make(null, lens, LightingPresets.Day);
        var camera = Camera.Main!;
        camera.AddComponent<CamDepth>();

        var size = Canvas.ScreenSize * Share;
        var inset = Kit.Group(Canvas.Make("Depth").Transform, "Inset", size.X, size.Y).At(Anchors.TopLeft, size.X / 2, -size.Y / 2);
        // The window's bottom row comes first.
        var picture = inset.AddComponent<RawImage>(static image => image.UvRect = new(0, 1, 1, -1));
        new Sequence().Wait(1).Looped().OnUpdate(() => picture.Texture = camera.DepthTexture);
    }
}
