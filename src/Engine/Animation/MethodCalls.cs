using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Engine.Animation;

/// <summary>Calls methods of components by name, as clips and messages ask for. They take nothing or one text.</summary>
static class MethodCalls
{
    static readonly ConcurrentDictionary<(Type, string), Action<Component, string?>?> known = new();

    /// <summary>On every component of the object that has such a method.</summary>
    public static void Call(SceneObject target, string method, string? text)
    {
        for (int i = 0; i < target.Components.Count; i++) Call(target.Components[i], method, text);
    }

    /// <summary>Does nothing if the component has no such method.</summary>
    public static void Call(Component part, string method, string? text) =>
        known.GetOrAdd((part.GetType(), method), static key => Find(key.Item1, key.Item2))?.Invoke(part, text);

    static Action<Component, string?>? Find(Type type, string name)
    {
        // What every component has is not for clips to call.
        for (var at = type; at != null && at != typeof(Component) && at != typeof(Transform); at = at.BaseType)
            foreach (var method in at.GetMethods(TypeRegistry.OwnMembers))
            {
                if (method.Name != name) continue;
                var asked = method.GetParameters();
                if (asked.Length > 1 || asked.Length == 1 && asked[0].ParameterType != typeof(string)) continue;
                var part = Expression.Parameter(typeof(Component));
                var text = Expression.Parameter(typeof(string));
                var call = Expression.Call(Expression.Convert(part, at), method, asked.Length == 0 ? [] : [text]);
                return Expression.Lambda<Action<Component, string?>>(call, part, text).Compile();
            }
        return null;
    }
}
