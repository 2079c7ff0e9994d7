namespace Modules.UiKit;

/// <summary>Marks a field as a sorting order, for tools that edit templates. It has no effect at run time.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OrderSelectorAttribute : Attribute;
