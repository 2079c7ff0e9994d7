using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Reads content files: JSON with comments, members named like the fields. An unknown or repeated member is an error.
/// Other assets are named by their paths, enum values by their names, colours like "#FF8800"; vectors are lists of
/// numbers. A type with a form of its own, such as a curve, brings its converter along in a JsonConverter attribute.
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

    /// <summary>Reads a text that is no asset by itself, such as a table. The name stands in messages.</summary>
    public static T Read<T>(string text, string name)
    {
        var tree = Parse(text, name);
        return Guard(name, () => tree.ToObject<T>(serializer)!);
    }

    /// <summary>Sets the members that the file names and leaves the others.</summary>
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

    /// <summary>The class that a file holds: the one it names, or that bears its name, or else simply the wanted one.</summary>
    internal static Type? KindOf(ContentFile file, Type wanted)
    {
        if (wanted == typeof(TextAsset) || wanted == typeof(SceneObject) || wanted.IsArray || wanted.IsAssignableTo(typeof(Component)))
            return null;
        if (file.NamedKind is { } named) return named.IsAssignableTo(wanted) ? named : null;
        return wanted.IsAbstract || wanted == typeof(object) || wanted.GetConstructor(Type.EmptyTypes) == null ? null : wanted;
    }

    /// <summary>The class that the file itself tells.</summary>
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

    /// <summary>Where a converter stands in the file, for its errors; 0 where that isn't known.</summary>
    public static int LineOf(object? place) => place is IJsonLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;

    static JsonSerializer SerializerFor(ContentFile file)
    {
        if (ContentCheck.Running is not { } report) return serializer;
        var patient = JsonSerializer.Create(reading);
        patient.Error += (_, found) =>
        {
            report.Add(Explain(file.RelativeName, found.ErrorContext.Error).Message);
            found.ErrorContext.Handled = true;
        };
        return patient;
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
        JsonReaderException unreadable => new(name, unreadable.LineNumber, WithoutPlace(error), error),
        JsonSerializationException unfit => new(name, unfit.LineNumber, WithoutPlace(error), error),
        _ => new(name, 0, error.Message, error),
    };

    /// <summary>The library ends its messages with the place, which ours begin with.</summary>
    static string WithoutPlace(Exception error)
    {
        int place = error.Message.LastIndexOf(" Path '", StringComparison.Ordinal);
        return place < 0 ? error.Message : error.Message[..place];
    }
}
