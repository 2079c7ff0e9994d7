namespace Engine.Animation;

/// <summary>A component with something of its own that clips can move, such as "alpha" or "color".</summary>
public interface IAnimated
{
    /// <summary>Sets that property; none if there is no such one here.</summary>
    Action<Vector3>? Setter(string property);
}
