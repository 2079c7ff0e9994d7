namespace Engine;

/// <summary>
/// Marks a field or property as authored data: it is copied when an object is instantiated, and content files may set it.
/// Everything else is run-time state and has its default in each copy. On a plain class it means that instances are deep-copied;
/// other plain objects are shared.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>The execution order of a component class within each frame phase: lower numbers run first; the default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CallOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
