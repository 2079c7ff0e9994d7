/*
 * Adds a z field and handle to the x and y ones of the shared vector view, whose axes are already
 * a Vector3 and need no conversion.
 */
using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

public sealed class Vector3Model : VectorModel<Vector3>
{
    protected override bool AreEqual(Vector3 a, Vector3 b) => a.IsNear(b);
}

public sealed class Vector3View : VectorView<Vector3>
{
    [Authored] public InputField zInputField = null!;
    [Authored] public DragHandle zHandle = null!;

    /// <summary>
    /// Drag distance not yet applied: with a multiplier of .5 and a step of 1, 3 pixels change z by
    /// 1 and leave .5 here.
    /// </summary>
    float currentDragZ;

    protected override InputField[] Fields => [xInputField, yInputField, zInputField];

    public override void Init(WidgetModel model)
    {
        base.Init(model);
        zHandle.Dragged += OnZDrag;
    }

    public void OnZDrag(PointerEvent? e) => Drag(Vector3.UnitZ, ref currentDragZ, e);

    protected override Vector3 ToAxes(Vector3 value) => value;

    protected override Vector3 FromAxes(Vector3 axes) => axes;
}
