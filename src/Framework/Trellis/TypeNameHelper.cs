/*
 * Builds the name of a type by recursion into one shared StringBuilder. The public overloads turn
 * their flags into options and start Append, which picks a branch by the kind of type. The array
 * and generic branches call Append again for element types and type arguments, so the options hold
 * at every depth.
 */
using System.Text;

namespace Modules.Trellis;

[Flags]
public enum DisplayNameOptions { None = 0, FullName = 1, IncludeGenericParameterNames = 2 }

/// <summary>Display names of types in C# syntax, for messages.</summary>
public static class TypeNameHelper
{
    static readonly Dictionary<Type, string> BuiltInTypeNames = new()
    {
        [typeof(void)] = "void",
        [typeof(bool)] = "bool",
        [typeof(byte)] = "byte",
        [typeof(char)] = "char",
        [typeof(decimal)] = "decimal",
        [typeof(double)] = "double",
        [typeof(float)] = "float",
        [typeof(int)] = "int",
        [typeof(long)] = "long",
        [typeof(object)] = "object",
        [typeof(sbyte)] = "sbyte",
        [typeof(short)] = "short",
        [typeof(string)] = "string",
        [typeof(uint)] = "uint",
        [typeof(ulong)] = "ulong",
        [typeof(ushort)] = "ushort",
    };

    public static string GetTypeDisplayName<T>() => GetTypeDisplayName(typeof(T));

    public static string? GetTypeDisplayName(object? item, bool fullName = true) =>
        item == null ? null : GetTypeDisplayName(item.GetType(), fullName);

    public static string GetTypeDisplayName(Type type, bool fullName = true, bool includeGenericParameterNames = false)
    {
        var options = (fullName ? DisplayNameOptions.FullName : 0)
            | (includeGenericParameterNames ? DisplayNameOptions.IncludeGenericParameterNames : 0);
        var text = new StringBuilder();
        Append(text, type, options);
        return text.ToString();
    }

    static void Append(StringBuilder text, Type type, DisplayNameOptions options)
    {
        // The order of the cases matters: a generic parameter has no FullName, so it is kept out
        // of the general case. Without the names option it adds nothing, and an open List<> ends
        // in empty brackets.
        if (type.IsArray) AppendArray(text, type, options);
        else if (type.IsGenericType) AppendGeneric(text, type, type.GetGenericArguments(), type.GetGenericArguments().Length, options);
        else if (BuiltInTypeNames.TryGetValue(type, out string? name)) text.Append(name);
        else if (!type.IsGenericParameter) text.Append(options.HasFlag(DisplayNameOptions.FullName) ? type.FullName : type.Name);
        else if (options.HasFlag(DisplayNameOptions.IncludeGenericParameterNames)) text.Append(type.Name);
    }

    static void AppendArray(StringBuilder text, Type type, DisplayNameOptions options)
    {
        var innermost = type;
        while (innermost.IsArray) innermost = innermost.GetElementType()!;
        Append(text, innermost, options);
        // Runs from the outermost array inwards, as C# writes ranks: an array of int[,] becomes
        // "int[][,]".
        for (var level = type; level.IsArray; level = level.GetElementType()!)
            text.Append('[').Append(',', level.GetArrayRank() - 1).Append(']');
    }

    /// <param name="count">How many of the arguments belong to this type and its declaring types.</param>
    static void AppendGeneric(StringBuilder text, Type type, Type[] arguments, int count, DisplayNameOptions options)
    {
        // Reflection lists the arguments of the declaring types first. For A<int>.B<string> the
        // arguments are int and string and outer is 1, so A takes the first and B the second,
        // giving "A<int>+B<string>" after any namespace.
        int outer = type.IsNested ? type.DeclaringType!.GetGenericArguments().Length : 0;
        if (options.HasFlag(DisplayNameOptions.FullName))
        {
            if (type.IsNested)
            {
                // The declaring type is an open definition, so the actual arguments are handed
                // down from the nested type.
                AppendGeneric(text, type.DeclaringType!, arguments, outer, options);
                text.Append('+');
            }
            else if (type.Namespace != null)
            {
                text.Append(type.Namespace).Append('.');
            }
        }
        int arity = type.Name.IndexOf('`');
        text.Append(arity < 0 ? type.Name : type.Name[..arity]);
        // A nested type without parameters of its own, such as List<int>.Enumerator, gets no
        // brackets; its arguments were written with the declaring type.
        if (arity < 0) return;

        text.Append('<');
        for (int i = outer; i < count; i++)
        {
            Append(text, arguments[i], options);
            if (i + 1 == count) continue;
            text.Append(',');
            // No space before an unnamed parameter, so an open dictionary ends in "<,>" and not
            // "<, >".
            if (options.HasFlag(DisplayNameOptions.IncludeGenericParameterNames) || !arguments[i + 1].IsGenericParameter) text.Append(' ');
        }
        text.Append('>');
    }
}
