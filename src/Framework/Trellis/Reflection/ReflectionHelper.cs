using System.Reflection;

namespace Modules.Trellis.Reflection;

/// <summary>
/// Access to members by name: instance members when an object is given, else static ones. A null type or a missing member reads as the
/// default.
/// </summary>
public static class ReflectionHelper
{
    public static PropertyInfo? GetPropertyInfo(Type? type, object? obj, string propertyName) =>
        type?.GetProperty(propertyName, Flags(obj));

    public static FieldInfo? GetFieldInfo(Type? type, object? obj, string fieldName) => type?.GetField(fieldName, Flags(obj));

    public static T? GetPropertyValue<T>(Type? type, object? obj, string propertyName) =>
        GetPropertyInfo(type, obj, propertyName)?.GetValue(obj) is { } value ? (T)value : default;

    public static T? GetFieldValue<T>(Type? type, object? obj, string fieldName) =>
        GetFieldInfo(type, obj, fieldName)?.GetValue(obj) is { } value ? (T)value : default;

    /// <summary>Does nothing if there is no such property.</summary>
    public static void SetPropertyValue(Type? type, object? obj, string propertyName, object? value) =>
        GetPropertyInfo(type, obj, propertyName)?.SetValue(obj, value);

    /// <summary>Does nothing if there is no such field.</summary>
    public static void SetFieldValue(Type? type, object? obj, string fieldName, object? value) =>
        GetFieldInfo(type, obj, fieldName)?.SetValue(obj, value);

    /// <summary>Null if binding fails and <paramref name="throwOnBindFailure"/> is false.</summary>
    public static T? CreateDelegateToMethod<T>(Type objectType, string methodName, BindingFlags bindingFlags, bool throwOnBindFailure,
        object? objectInstance) where T : Delegate =>
        Bind<T>(objectType.GetMethod(methodName, bindingFlags), objectInstance, throwOnBindFailure);

    /// <summary>A delegate that calls a static method with an array of arguments.</summary>
    public static Func<object?[], object?> CreateDelegateToMethod(Type objectType, string methodName, BindingFlags bindingFlags)
    {
        var method = objectType.GetMethod(methodName, bindingFlags) ?? throw new MissingMethodException(objectType.FullName, methodName);
        return args => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, args, null);
    }

    public static T? CreateDelegateToPropertyGet<T>(Type? type, object? obj, string propertyName, bool throwOnBindFailure)
        where T : Delegate =>
        Bind<T>(GetPropertyInfo(type, obj, propertyName)?.GetMethod, obj, throwOnBindFailure);

    public static T? CreateDelegateToPropertySet<T>(Type? type, object? obj, string propertyName, bool throwOnBindFailure)
        where T : Delegate =>
        Bind<T>(GetPropertyInfo(type, obj, propertyName)?.SetMethod, obj, throwOnBindFailure);

    static T? Bind<T>(MethodInfo? method, object? target, bool throwOnBindFailure) where T : Delegate
    {
        if (method == null) return throwOnBindFailure ? throw new ArgumentException("There is no such member.") : null;
        return (T?)Delegate.CreateDelegate(typeof(T), target, method, throwOnBindFailure);
    }

    static BindingFlags Flags(object? obj) =>
        BindingFlags.Public | BindingFlags.NonPublic | (obj == null ? BindingFlags.Static : BindingFlags.Instance);
}
