namespace Engine;

/// <summary>A pose from before a physics step.</summary>
sealed class PoseInterpolator
{
    Vector3 position, scale;
    Quaternion rotation;

    /// <summary>The step that followed; 0 if something else has moved the object since.</summary>
    public long Step { get; set; }

    public void Begin(long step, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Step = step;
        this.position = position;
        this.rotation = rotation;
        this.scale = scale;
    }

    /// <summary>The matrix a share of the way to a newer pose.</summary>
    public Matrix4x4 To(Vector3 newPosition, Quaternion newRotation, Vector3 newScale, float share) =>
        Matrix4x4.CreateScale(Vector3.Lerp(scale, newScale, share))
        * Matrix4x4.CreateFromQuaternion(Quaternion.Slerp(rotation, newRotation, share))
        * Matrix4x4.CreateTranslation(Vector3.Lerp(position, newPosition, share));
}
