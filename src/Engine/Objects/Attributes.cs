namespace Engine;

/// <summary>
/// Marks what a template, level or settings asset sets: a field or property that copies of an object take over and
/// that content files may fill. Everything else is run-time state and starts fresh in each copy. On a plain class
/// it means that copies get their own instance of it, with all its fields; other plain objects are shared.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Within each phase of a frame, components with smaller numbers are called first; without it the number is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CallOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
