using System.Reflection;
using Engine;
using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Modules.AbTest;

/// <summary>
/// Copies a manifest's values into a test-data object. Each value is taken whole or not at all, since the game trusts these objects:
/// one of the wrong type, with a null inside, or outside its member's <see cref="BoundsAttribute"/> is refused with a warning.
/// </summary>
static class TestDataFiller
{
    static readonly JsonSerializer serializer = CreateSerializer();

    public static void Fill(IAbTestData data, JObject values)
    {
        var members = ((JsonObjectContract)serializer.ContractResolver.ResolveContract(data.GetType())).Properties;
        foreach (var property in values.Properties())
        {
            if (members.GetClosestMatchProperty(property.Name) is not { Writable: true, Ignored: false } member) continue;
            try
            {
                member.ValueProvider!.SetValue(data, Convert(property.Value, member));
            }
            catch (Exception error)
            {
                Log.Warning($"The manifest's value \"{property.Name}\" is ignored. {error.GetBaseException().Message}");
            }
        }
    }

    static JsonSerializer CreateSerializer()
    {
        var settings = AbTestServiceUtils.CreateAdvancedJsonSerializerSettings();
        settings.ContractResolver = new BoundsResolver();
        return AbTestServiceUtils.CreateDefaultJsonSerializer(settings);
    }

    static object Convert(JToken token, JsonProperty member)
    {
        object? value = token.ToObject(member.PropertyType!, serializer);
        // Checked after the conversion, which can itself make an infinity of a large number or of a string.
        if (value == null || Leaves(token).Any(IsNull) || Leaves(JToken.FromObject(value, serializer)).Any(IsNotFinite))
            throw new FormatException("It holds a null, or a number that isn't finite.");
        return value;
    }

    static IEnumerable<JValue> Leaves(JToken token) =>
        token is JContainer container ? container.Descendants().OfType<JValue>() : [(JValue)token];

    static bool IsNull(JValue leaf) => leaf.Value == null;

    static bool IsNotFinite(JValue leaf) => leaf.Type == JTokenType.Float && !double.IsFinite((double)leaf);

    /// <summary>Makes the setters of bounded members check their values, at any depth.</summary>
    sealed class BoundsResolver : DefaultContractResolver
    {
        protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new BoundedMember(member);
    }

    sealed class BoundedMember(MemberInfo member) : IValueProvider
    {
        readonly ReflectionValueProvider accessor = new(member);

        public object? GetValue(object target) => accessor.GetValue(target);

        public void SetValue(object target, object? value)
        {
            if (value != null && member.GetCustomAttribute<BoundsAttribute>() is { } bounds && !bounds.Contains(value))
                throw new FormatException($"{member.Name} must be {bounds}.");
            accessor.SetValue(target, value);
        }
    }
}
