namespace Engine;

/// <summary>A transform's local pose before a physics step, for interpolated rendering.</summary>
sealed class PoseInterpolator
{
    Vector3 position, scale;
    Quaternion rotation;

    /// <summary>The number of the step that followed this pose; 0 if the object was moved outside a step since.</summary>
    public long Step { get; set; }

    public void Begin(long step, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Step = step;
        this.position = position;
        this.rotation = rotation;
        this.scale = scale;
    }

    /// <summary>The matrix interpolated towards a newer pose, with t from 0 to 1.</summary>
    public Matrix4x4 To(Vector3 newPosition, Quaternion newRotation, Vector3 newScale, float t) =>
        Matrix4x4.CreateScale(Vector3.Lerp(scale, newScale, t))
        * Matrix4x4.CreateFromQuaternion(Quaternion.Slerp(rotation, newRotation, t))
        * Matrix4x4.CreateTranslation(Vector3.Lerp(position, newPosition, t));
}
