using System.Collections;
using System.Globalization;
using Engine;

namespace MiniJSON;

/// <summary>A converter that writes a value of one type as a dictionary, and reads it back.</summary>
public abstract class JSONCustomConverter(string tag, Type type)
{
    /// <summary>The member that names the converter, so that untyped reading can restore the value.</summary>
    public const string TypeTag = "__type";

    public virtual bool IsCanBeDeserialized(string typeTag) => typeTag == tag;

    public virtual bool IsCanBeDeserialized(Type valueType) => valueType == type;

    public abstract Dictionary<string, object> Serialize(object value);

    public abstract object Deserialize(IDictionary members);
}

/// <summary>Dates, to the second, as UTC.</summary>
public sealed class JSONDateTimeConverter() : JSONCustomConverter(Tag, typeof(DateTime))
{
    public const string Tag = "DateTime";

    public override Dictionary<string, object> Serialize(object value) => new()
    {
        [TypeTag] = Tag,
        ["iso"] = ((DateTime)value).ToUniversalTime().ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture),
    };

    public override object Deserialize(IDictionary members) => DateTime.Parse((string)members["iso"]!, CultureInfo.InvariantCulture);
}

public sealed class JSONAnimationCurveConverter() : JSONCustomConverter(Tag, typeof(Curve))
{
    public const string Tag = "AnimationCurve";

    static readonly JSONKeyFrameConverter keys = new();

    public override Dictionary<string, object> Serialize(object value) =>
        new() { [TypeTag] = Tag, ["keys"] = ((Curve)value).Keys.Select(key => keys.Serialize(key)).ToArray() };

    public override object Deserialize(IDictionary members) =>
        new Curve([.. ((IEnumerable)members["keys"]!).Cast<IDictionary>().Select(key => (CurveKey)keys.Deserialize(key))]);
}

public sealed class JSONKeyFrameConverter() : JSONCustomConverter(Tag, typeof(CurveKey))
{
    public const string Tag = "Keyframe";

    public override Dictionary<string, object> Serialize(object value)
    {
        var key = (CurveKey)value;
        return new()
        {
            ["inTangent"] = key.InTangent,
            ["outTangent"] = key.OutTangent,
            ["inWeight"] = key.InWeight,
            ["outWeight"] = key.OutWeight,
            ["weightedMode"] = (short)key.Weights,
            ["time"] = key.Time,
            ["value"] = key.Value,
        };
    }

    public override object Deserialize(IDictionary members)
    {
        float Number(string name) => Convert.ToSingle(members[name], CultureInfo.InvariantCulture);
        return new CurveKey(Number("time"), Number("value"), Number("inTangent"), Number("outTangent"))
        {
            InWeight = Number("inWeight"),
            OutWeight = Number("outWeight"),
            Weights = (KeyWeights)Convert.ToInt16(members["weightedMode"], CultureInfo.InvariantCulture),
        };
    }
}
