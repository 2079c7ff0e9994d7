using System.Collections;
using System.Reflection;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Modules.General.HelperClasses;

/// <summary>Deserializes saved JSON, and repairs objects that violate their nullable annotations.</summary>
static class SavedRecords
{
    const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ListClearingResolver contracts = new();
    static readonly JsonSerializerSettings settings = new() { ContractResolver = contracts };

    /// <summary>A saved list replaces a member's initial elements; a saved dictionary or set is merged into them.</summary>
    public static T? Deserialize<T>(string text) => Newtonsoft.Json.JsonConvert.DeserializeObject<T>(text, settings);

    /// <summary>
    /// Gives each non-nullable member that is null its initial value, and removes null from collections of non-nullable
    /// elements, at any depth. Throws <see cref="FormatException"/> if that isn't possible.
    /// </summary>
    /// <param name="key">The preference that it came from, for the warning.</param>
    /// <param name="record">Repaired in place.</param>
    public static void RemoveNulls(string key, object record)
    {
        if (Repair(record, null, new())) Log.Warning($"The saved value \"{key}\" held null where there must be a value; that is dropped.");
    }

    /// <summary>
    /// True if anything was changed. Without <paramref name="declared"/>, references count as non-nullable, except in an array: it can't
    /// drop a single element, and would be lost as a whole.
    /// </summary>
    static bool Repair(object value, NullabilityInfo? declared, NullabilityInfoContext annotations)
    {
        var element = declared?.ElementType ?? declared?.GenericTypeArguments.LastOrDefault();
        bool allowsNull = element == null
            ? value is Array || value.GetType().GenericTypeArguments is [.., { IsValueType: true }]
            : element.ReadState == NullabilityState.Nullable;
        bool isChanged = false;
        switch (contracts.ResolveContract(value.GetType()))
        {
            case JsonDictionaryContract when value is IDictionary map:
                foreach (object key in map.Keys.Cast<object>().ToArray()) Visit(map[key], () => map.Remove(key));
                break;
            case JsonArrayContract when value is IList { IsFixedSize: false } list:
                for (int i = list.Count - 1; i >= 0; i--) Visit(list[i], () => list.RemoveAt(i));
                break;
            case JsonArrayContract:
                foreach (object? item in (IEnumerable)value) Visit(item, static () => throw new FormatException("It holds null."));
                break;
            case JsonObjectContract contract:
                foreach (var member in contract.Properties) isChanged |= RepairMember(value, contract, member, annotations);
                break;
        }
        return isChanged;

        void Visit(object? item, Action remove)
        {
            if (item != null) isChanged |= Repair(item, element, annotations);
            else if (!allowsNull)
            {
                remove();
                isChanged = true;
            }
        }
    }

    static bool RepairMember(object owner, JsonObjectContract contract, JsonProperty member, NullabilityInfoContext annotations)
    {
        if (member.Ignored || !member.Readable || !member.Writable) return false;
        var declared = member.DeclaringType!.GetMember(member.UnderlyingName!, Members) switch
        {
            [FieldInfo field, ..] => annotations.Create(field),
            [PropertyInfo property, ..] => annotations.Create(property),
            _ => null,
        };
        if (member.ValueProvider!.GetValue(owner) is { } value) return Repair(value, declared, annotations);
        if (declared?.ReadState != NullabilityState.NotNull) return false;
        object fresh = contract.DefaultCreator?.Invoke() ?? throw new FormatException($"It has no \"{member.PropertyName}\".");
        if (member.ValueProvider.GetValue(fresh) is not { } initial) return false;
        member.ValueProvider.SetValue(owner, initial);
        return true;
    }

    /// <summary>
    /// The JSON library appends to an existing list, which would grow with each load and save. Its own setting for replacing would skip
    /// read-only members and lose the comparers of dictionaries.
    /// </summary>
    sealed class ListClearingResolver : DefaultContractResolver
    {
        protected override JsonArrayContract CreateArrayContract(Type objectType)
        {
            var contract = base.CreateArrayContract(objectType);
            contract.OnDeserializingCallbacks.Add(static (collection, _) =>
            {
                if (collection is IList { IsFixedSize: false } list) list.Clear();
            });
            return contract;
        }
    }
}
