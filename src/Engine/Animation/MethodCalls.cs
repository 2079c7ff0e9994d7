using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Engine.Animation;

/// <summary>
/// Cached reflection calls of component methods by name, for clip events and messages. The methods take no argument or one
/// string.
/// </summary>
static class MethodCalls
{
    static readonly ConcurrentDictionary<(Type, string), Action<Component, string?>?> cache = new();

    /// <summary>Calls the method on every component of the object that has it.</summary>
    public static void Call(SceneObject target, string method, string? text)
    {
        for (int i = 0; i < target.Components.Count; i++) Call(target.Components[i], method, text);
    }

    /// <summary>Does nothing if the component has no such method.</summary>
    public static void Call(Component component, string method, string? text) =>
        cache.GetOrAdd((component.GetType(), method), static key => Find(key.Item1, key.Item2))?.Invoke(component, text);

    static Action<Component, string?>? Find(Type type, string name)
    {
        // Methods of the engine's base classes are not callable from clips.
        for (var at = type; at != null && at != typeof(Component) && at != typeof(Transform); at = at.BaseType)
            foreach (var method in at.GetMethods(TypeRegistry.OwnMembers))
            {
                if (method.Name != name) continue;
                var parameters = method.GetParameters();
                if (parameters.Length > 1 || parameters.Length == 1 && parameters[0].ParameterType != typeof(string)) continue;
                var component = Expression.Parameter(typeof(Component));
                var text = Expression.Parameter(typeof(string));
                var call = Expression.Call(Expression.Convert(component, at), method, parameters.Length == 0 ? [] : [text]);
                return Expression.Lambda<Action<Component, string?>>(call, component, text).Compile();
            }
        return null;
    }
}
