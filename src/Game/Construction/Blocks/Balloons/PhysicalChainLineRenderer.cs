using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>Draws a string from its anchor to the balloon.</summary>
public sealed class PhysicalChainLineRenderer : Component
{
    [Authored] public LineRenderer? Renderer;
    [Authored] public PhysicalChain? Chain;

    Vector3[]? positions;

    protected override void OnLateFrame()
    {
        if (Renderer == null || Chain?.GetLastNode() == null) return;
        positions ??= new Vector3[Chain.GetNodesCount()];
        Chain.GetNodePositions(positions);
        // Lines have no depth: the order alone decides what they lie behind.
        Renderer.SortingOrder = Chain.IsBehindRider ? Materials.SignalOrder : Materials.FaceOrder;
        Renderer.SetPoints(positions.AsSpan(0, positions.Length - 1));
    }
}
