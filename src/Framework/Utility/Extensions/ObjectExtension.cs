using System.Diagnostics.CodeAnalysis;
using Engine;

public static class ObjectExtension
{
    /// <summary>True for null and for an engine object that was destroyed.</summary>
    public static bool IsNull([NotNullWhen(false)] this object? value) => value.IsNullOrDestroyed();
}
