using Engine;
using Engine.Interface;
using Engine.Physics;

/// <summary>Keeps a box collider as wide and high as a rectangle of the interface. The collider keeps its depth.</summary>
public sealed class Box2dColliderScaler : Component
{
    /// <summary>Found on this object when null.</summary>
    [Authored] public RectTransform? rootTransform;

    /// <summary>Found on this object when null.</summary>
    [Authored] public BoxCollider? rootCollider;

    protected override void OnEnabled()
    {
        if (rootTransform == null) rootTransform = Transform as RectTransform;
        if (rootCollider == null) rootCollider = GetComponent<BoxCollider>();
        rootTransform?.RectChanged += ApplySize;
        ApplySize();
    }

    protected override void OnDisabled() => rootTransform?.RectChanged -= ApplySize;

    void ApplySize()
    {
        if (rootTransform == null || rootCollider == null) return;
        rootCollider.Size = new(rootTransform.Rect.Size, rootCollider.Size.Z);
        rootCollider.Center = new(rootTransform.Rect.Center, rootCollider.Center.Z);
    }
}
