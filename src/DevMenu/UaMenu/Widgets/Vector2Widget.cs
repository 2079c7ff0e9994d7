/*
 * Edits a Vector2 with the shared vector view, which works on Vector3 axes, by converting on the
 * way in and out; a value near the current one counts as unchanged.
 */
using DevMenu.Controls;
using Engine.Interface;

namespace UaMenu.V2;

public sealed class Vector2Model : VectorModel<Vector2>
{
    protected override bool AreEqual(Vector2 a, Vector2 b) => a.IsNear(b);
}

public sealed class Vector2View : VectorView<Vector2>
{
    protected override InputField[] Fields => [xInputField, yInputField];

    protected override Vector3 ToAxes(Vector2 value) => value.ToVector3();

    protected override Vector2 FromAxes(Vector3 axes) => axes.ToVector2();
}
