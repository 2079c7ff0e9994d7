/*
 * Edits a scene object's local position, rotation and scale through three vector rows. An edit in
 * a row runs its model's onChange, which sets the matching property of TransformModel; Change then
 * stores the value, writes it to the object, sends it back to the row and raises the callbacks. A
 * value set from code takes the same path and reaches the row last. Either way the loop between
 * the two models ends when one of them receives a value near the one it already holds.
 */
using DevMenu.Controls;
using Engine;
using UaMenu.Constants;

namespace UaMenu.V2;

/// <summary>The local position, rotation and scale of a scene object. New values reach the object with or without a view.</summary>
public sealed class TransformModel : LabeledModel<TransformView>
{
    public Action? onChange;

    Transform? transform;
    Vector3 localPosition, localRotation, localScale;

    /// <summary>The edited object. Setting it takes over its values.</summary>
    public Transform? Transform
    {
        get => transform;
        set
        {
            // Assigned before the values are read, because the setters below write through this
            // field; in the other order the previous object would be moved to the new one's place.
            // Null detaches the object and keeps the last values.
            transform = value;
            if (value == null) return;
            LocalPosition = value.LocalPosition;
            LocalRotation = value.LocalAngles;
            LocalScale = value.LocalScale;
        }
    }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set => Change(ref localPosition, value, target => target.LocalPosition = value, view => view.SetPosition(value));
    }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 LocalRotation
    {
        get => localRotation;
        set => Change(ref localRotation, value, target => target.LocalAngles = value, view => view.SetRotation(value));
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set => Change(ref localScale, value, target => target.LocalScale = value, view => view.SetScale(value));
    }

    /// <summary>
    /// The edited object is not in the list, only its three vectors.
    /// </summary>
    protected override string[] PersistedProperties => [nameof(Label), nameof(LocalPosition), nameof(LocalRotation), nameof(LocalScale)];

    /// <summary>
    /// Stores first and shows later, since showing a value makes the row's model set the same
    /// property again; that nested call must find the new value stored, or it would apply and
    /// announce it twice.
    /// </summary>
    void Change(ref Vector3 stored, Vector3 value, Action<Transform> apply, Action<TransformView> show)
    {
        if (stored.IsNear(value)) return;
        stored = value;
        if (transform != null) apply(transform);
        // Without a view the value is stored and applied, but neither callback is raised.
        if (View is not { } view) return;
        show(view);
        onChange?.Invoke();
        onWidgetValueChanged?.Invoke();
    }
}

/// <summary>Three vector views that fold out. It starts with the caption of its template.</summary>
public sealed class TransformView : ExpandableView
{
    [Authored] public Vector3View positionView = null!, rotationView = null!, scaleView = null!;
    [Authored] public SceneObject editorObject = null!;

    Vector3Model? positionModel, rotationModel, scaleModel;

    protected override SceneObject Editor => editorObject;

    public override void Init(WidgetModel model)
    {
        if (model is not TransformModel widget) return;
        positionModel = Bind(positionView, Labels.LocalPosition, widget.LocalPosition, value => widget.LocalPosition = value);
        rotationModel = Bind(rotationView, Labels.LocalRotation, widget.LocalRotation, value => widget.LocalRotation = value);
        scaleModel = Bind(scaleView, Labels.LocalScale, widget.LocalScale, value => widget.LocalScale = value);
        // The default of a new vector model is zero, which suits position and rotation, but a
        // reset to zero scale would flatten the object.
        scaleModel.DefaultValue = Vector3.One;
        expandButton.Clicked += () => SetEditorState(!editorObject.ActiveSelf);
    }

    /// <summary>
    /// Does nothing until Init has created the row's model; the same holds for the two setters
    /// below.
    /// </summary>
    public void SetPosition(Vector3 position) => positionModel?.Value = position;

    public void SetRotation(Vector3 rotation) => rotationModel?.Value = rotation;

    public void SetScale(Vector3 scale) => scaleModel?.Value = scale;

    /// <summary>
    /// The value is set while the new model has no view, so filling in a row raises no change.
    /// </summary>
    static Vector3Model Bind(Vector3View view, string caption, Vector3 value, Action<Vector3> onChange) =>
        view.Bind(new Vector3Model { Label = caption, Value = value, onChange = onChange });
}
