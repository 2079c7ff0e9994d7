namespace Engine;

/// <summary>The execution order of a component class within each frame phase: lower numbers run first; the default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CallOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
