using Art.Builder;
using Engine;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>
/// The camera anchor of one trophy, a child of the stage. It keeps the view between the ends of the curtain: in an upright window
/// the trophy is in the middle, and the wider the window, the nearer the camera comes to the view of the whole stage.
/// </summary>
public sealed class TrophyCameraAnchor : BuilderComponent
{
    /// <summary>How far the curtain is behind the middle of the stage, in world units.</summary>
    const float CurtainDepth = 1;

    /// <summary>How exactly a flight ends at its target.</summary>
    const float Tolerance = .005f;

    /// <summary>The share of its own place that each anchor keeps in any window, so that no two of them claim the same camera.</summary>
    const float MinShare = .02f;

    /// <summary>The anchor of the trophy in the middle, from which a wide window shows all of the stage.</summary>
    [Authored] public Transform Middle = null!;

    Vector3 closeUp;

    protected override void OnCreated() => closeUp = Transform.LocalPosition;

    protected override void OnEnabled() => Fit();

    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        var stage = Transform.Parent!;
        float distance = Vector3.Dot(stage.Position - Middle.Position, Middle.Forward) + CurtainDepth;
        float room = MathF.Max(TrophyStand.CurtainReach - Views.HalfWidthAt(distance) / stage.LocalScale.X, 0);
        var position = Vector3.Lerp(Middle.LocalPosition, closeUp, Math.Clamp(room / MathF.Abs(closeUp.X), MinShare, 1));
        if (position == Transform.LocalPosition) return;
        // A camera that rests here goes along when the window is resized.
        var camera = BuilderController.Instance!.CameraRoot;
        bool isCameraHere = Vector3.Distance(camera.Position, Transform.Position) < Tolerance;
        Transform.LocalPosition = position;
        if (isCameraHere) camera.Position = Transform.Position;
    }
}
