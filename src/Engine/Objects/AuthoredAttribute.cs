namespace Engine;

/// <summary>
/// Marks a field or property as authored data: it is copied when an object is instantiated, and content files may set it.
/// Everything else is run-time state and has its default in each copy. On a plain class it means that instances are deep-copied;
/// other plain objects are shared.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;
