using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// The deserializer for content files: JSON with comments, members named like the fields. An unknown or duplicate member is an
/// error. Assets are written as paths, enum values as names, colours like "#FF8800" and vectors as arrays of numbers. A type with
/// a custom format, such as a curve, declares its converter in a JsonConverter attribute.
/// </summary>
public static class ContentJson
{
    const string ClassMember = "class";

    static readonly JsonLoadSettings loading = new()
    {
        CommentHandling = CommentHandling.Ignore,
        DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error,
        LineInfoHandling = LineInfoHandling.Load,
    };

    static readonly JsonSerializerSettings reading = new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        ContractResolver = new AuthoredMembers(),
        Converters = { new StringEnumConverter(), new VectorConverter(), new ColorConverter(), new AssetConverter() },
    };

    static readonly JsonSerializer serializer = JsonSerializer.Create(reading);

    /// <summary>Deserializes a JSON string that is not an asset itself, such as a table. The name is used in error messages.</summary>
    /// <exception cref="ContentException">The JSON is malformed or doesn't fit the type.</exception>
    public static T Read<T>(string text, string name)
    {
        var tree = Parse(text, name);
        return Guard(name, () => tree.ToObject<T>(serializer)!);
    }

    /// <summary>Populates the members that the file lists and leaves the others unchanged.</summary>
    /// <exception cref="ContentException">The file is malformed or doesn't fit the target.</exception>
    public static void Fill(object target, ContentFile file)
    {
        var tree = file.TakeTree();
        (tree as JObject)?.Remove(ClassMember);
        Guard(file.RelativeName, () =>
        {
            using var reader = tree.CreateReader();
            SerializerFor(file).Populate(reader, target);
            return target;
        });
        (target as SettingsAsset)?.OnLoaded();
    }

    /// <summary>
    /// The class to deserialize a file as: the one it declares or is named after, else the wanted one; null if none fits.
    /// </summary>
    internal static Type? KindOf(ContentFile file, Type wanted)
    {
        if (wanted == typeof(TextAsset) || wanted == typeof(SceneObject) || wanted.IsArray || wanted.IsAssignableTo(typeof(Component)))
            return null;
        if (file.NamedKind is { } named) return named.IsAssignableTo(wanted) ? named : null;
        return wanted.IsAbstract || wanted == typeof(object) || wanted.GetConstructor(Type.EmptyTypes) == null ? null : wanted;
    }

    /// <summary>The class that the file declares or is named after, or null.</summary>
    internal static Type? NamedKindOf(JToken tree, ContentFile file)
    {
        if ((tree as JObject)?.Property(ClassMember) is not { } member) return TypeRegistry.Find<SettingsAsset>(file.Name);
        return TypeRegistry.Find<object>(member.Value.ToString())
            ?? throw new ContentException(file, LineOf(member), $"There is no class \"{member.Value}\", or more than one.");
    }

    internal static JToken Parse(string text, string name) => Guard(name, () =>
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        do
        {
            if (!reader.Read()) throw new ContentException(name, 0, "It is empty, or holds nothing but comments.");
        }
        while (reader.TokenType == JsonToken.Comment);
        var tree = JToken.Load(reader, loading);
        while (reader.Read())
            if (reader.TokenType != JsonToken.Comment)
                throw new JsonReaderException("More follows after the end.", "", reader.LineNumber, 0, null);
        return tree;
    });

    /// <summary>The line number of a JSON reader or token, for a converter's errors; 0 if unknown.</summary>
    public static int LineOf(object? place) => place is IJsonLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;

    static JsonSerializer SerializerFor(ContentFile file)
    {
        if (ContentCheck.Running is not { } report) return serializer;
        var lenient = JsonSerializer.Create(reading);
        lenient.Error += (_, found) =>
        {
            report.Add(Explain(file.RelativeName, found.ErrorContext.Error).Message);
            found.ErrorContext.Handled = true;
        };
        return lenient;
    }

    static T Guard<T>(string name, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (JsonException error)
        {
            throw Explain(name, error);
        }
    }

    static ContentException Explain(string name, Exception error) => error switch
    {
        ContentException known => known,
        JsonReaderException unreadable => new(name, unreadable.LineNumber, WithoutPath(error), error),
        JsonSerializationException unfit => new(name, unfit.LineNumber, WithoutPath(error), error),
        _ => new(name, 0, error.Message, error),
    };

    /// <summary>Strips the JSON path that the library appends to its messages; ours begin with file and line instead.</summary>
    static string WithoutPath(Exception error)
    {
        int place = error.Message.LastIndexOf(" Path '", StringComparison.Ordinal);
        return place < 0 ? error.Message : error.Message[..place];
    }
}
