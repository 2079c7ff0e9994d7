using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Curves in content files: <c>[[0, 0], [.5, 2, 3, 3], [1, 0]]</c>, each key as time, value and the slopes before and
/// after it (0 where left out, "step" to hold the value until the next key). One that goes on past its ends is written
/// <c>{ "keys": [...], "before": "Hold", "after": "Loop" }</c>.
/// </summary>
sealed class CurveConverter : JsonConverter<Curve>
{
    const string Step = "step";

    public override Curve? ReadJson(JsonReader reader, Type type, Curve? existing, bool hasExisting, JsonSerializer serializer)
    {
        var token = JToken.Load(reader);
        if (token.Type == JTokenType.Null) return null;
        if (token is JArray plain) return new([.. plain.Select(ReadKey)]);
        if (token is not JObject form || form["keys"] is not JArray keys)
            throw Error(token, "a curve is a list of keys such as [[0, 0], [1, 1]]");
        foreach (var member in form.Properties())
            if (member.Name is not ("keys" or "before" or "after")) throw Error(member, $"a curve has no \"{member.Name}\"");
        return new([.. keys.Select(ReadKey)]) { Before = ReadWrap(form["before"]), After = ReadWrap(form["after"]) };
    }

    public override void WriteJson(JsonWriter writer, Curve? curve, JsonSerializer serializer)
    {
        if (curve == null)
        {
            writer.WriteNull();
            return;
        }
        var keys = new JArray(curve.Keys.Select(WriteKey));
        bool isPlain = curve.Before == CurveWrap.Hold && curve.After == CurveWrap.Hold;
        JToken token = isPlain ? keys : new JObject { ["keys"] = keys, ["before"] = $"{curve.Before}", ["after"] = $"{curve.After}" };
        token.WriteTo(writer);
    }

    static CurveKey ReadKey(JToken token)
    {
        if (token is not JArray { Count: >= 2 and <= 6 } key)
            throw Error(token, "a key is [time, value] or [time, value, slope before, slope after]");
        float Number(int i, float normal) => i >= key.Count ? normal
            : key[i].Type is JTokenType.Float or JTokenType.Integer ? (float)key[i]
            : i is 2 or 3 && (string?)key[i] == Step ? float.PositiveInfinity
            : throw Error(key[i], "a number is expected");
        float before = Number(4, CurveKey.NormalWeight), after = Number(5, CurveKey.NormalWeight);
        return new(Number(0, 0), Number(1, 0), Number(2, 0), Number(3, 0))
        {
            InWeight = before,
            OutWeight = after,
            Weights = (key.Count > 4 && before != CurveKey.NormalWeight ? KeyWeights.In : 0)
                | (key.Count > 5 && after != CurveKey.NormalWeight ? KeyWeights.Out : 0),
        };
    }

    static JArray WriteKey(CurveKey key)
    {
        static JToken Slope(float slope) => float.IsFinite(slope) ? new JValue(slope) : new JValue(Step);
        var list = new JArray(key.Time, key.Value);
        if (key.InTangent == 0 && key.OutTangent == 0 && key.Weights == 0) return list;
        list.Add(Slope(key.InTangent));
        list.Add(Slope(key.OutTangent));
        if (key.Weights == 0) return list;
        list.Add(key.Weights.HasFlag(KeyWeights.In) ? key.InWeight : CurveKey.NormalWeight);
        list.Add(key.Weights.HasFlag(KeyWeights.Out) ? key.OutWeight : CurveKey.NormalWeight);
        return list;
    }

    static CurveWrap ReadWrap(JToken? token) => token == null ? CurveWrap.Hold
        : Enum.TryParse((string?)token, true, out CurveWrap wrap) ? wrap
        : throw Error(token, $"\"{token}\" is none of {string.Join(", ", Enum.GetNames<CurveWrap>())}");

    static JsonSerializationException Error(JToken token, string message)
    {
        var place = (IJsonLineInfo)token;
        return new(message, token.Path, place.LineNumber, place.LinePosition, null);
    }
}
