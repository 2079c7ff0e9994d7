using Engine;
using Engine.Rendering;

namespace Art.Builder;

/// <summary>
/// The builder's view: it fits the field of view to narrow screens, keeps the shadow map where the camera looks, and culls what is
/// beside the window. Culled objects move to a layer that the camera doesn't show, so they stay active.
/// </summary>
public sealed class WorldView : Component
{
    /// <summary>A camera below this height over the world's root shows a close-up.</summary>
    const float CloseUpHeight = 15;

    /// <summary>The shadow map follows the camera in steps of this length, so that static shadows are seldom redrawn.</summary>
    const float ShadowStep = 4;

    [Authored] public Camera Camera = null!;
    [Authored] public SceneLighting Light = null!;

    /// <summary>Small objects with many triangles, such as guests. In low detail they cast shadows only in close-ups.</summary>
    [Authored] public MeshRenderer[] FineShadows = [];

    List<Extent> extents = [];
    bool hasFineShadows = true;
    int culledLayer;

    protected override void OnCreated()
    {
        extents = GetComponentsInChildren<Extent>(true);
        culledLayer = Layers.Find("Unseen");
    }

    protected override void OnLateFrame()
    {
        float slope = MathF.Tan(Views.FieldOfView / 2 * Euler.ToRadians) * MathF.Max(Views.Shape / Camera.Aspect, 1);
        Camera.FieldOfView = 2 * MathF.Atan(slope) * Euler.ToDegrees;

        var eye = Camera.Transform.Position;
        Light.ShadowCenter = Transform.Position with { X = MathF.Round(eye.X / ShadowStep) * ShadowStep } + Vector3.UnitY * 2;
        SetFineShadows(Detail.IsHigh || eye.Y - Transform.Position.Y < CloseUpHeight);

        foreach (var extent in extents)
        {
            int layer = IsInView(extent, slope * Screen.WindowWidth / Screen.Height) ? SceneObject.Layer : culledLayer;
            if (extent.SceneObject.Layer != layer) extent.SceneObject.SetLayer(layer);
        }
    }

    void SetFineShadows(bool isOn)
    {
        if (isOn == hasFineShadows) return;
        hasFineShadows = isOn;
        foreach (var part in FineShadows) part.CastsShadow = isOn;
    }

    /// <summary>A frustum test at an object's back, where the view is widest.</summary>
    bool IsInView(Extent extent, float slope)
    {
        var delta = extent.Transform.Position - Camera.Transform.Position;
        float depth = Vector3.Dot(delta + Vector3.UnitZ * extent.Reach.Y, Camera.Transform.Forward);
        return MathF.Abs(Vector3.Dot(delta, Camera.Transform.Right)) < extent.Reach.X + slope * depth;
    }
}

/// <summary>Marks what <see cref="WorldView"/> culls as a whole.</summary>
public sealed class Extent : Component
{
    /// <summary>The extent from its position to the side and to the back.</summary>
    [Authored] public Vector2 Reach;
}
