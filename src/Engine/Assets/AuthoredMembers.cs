/*
 * Selects the members that JSON may set and makes them usable by the serializer. For each type,
 * GetSerializableMembers collects what IsAuthored accepts, and CreateProperty then turns each into
 * a JSON property.
 */
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Engine;

/// <summary>
/// Contract resolver for the members that a content file may set: those marked <see cref="AuthoredAttribute"/>, and, except on
/// components, public fields and properties.
/// </summary>
sealed class AuthoredMembers : DefaultContractResolver
{
    protected override List<MemberInfo> GetSerializableMembers(Type type)
    {
        var members = new List<MemberInfo>();
        // Each level lists its own members, so the walk up the base types also finds inherited
        // private ones.
        for (var at = type; at != null && at != typeof(object) && at != typeof(EngineObject); at = at.BaseType)
            members.AddRange(at.GetMembers(TypeRegistry.OwnMembers).Where(member => IsAuthored(member, type)));
        return members;
    }

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization serialization)
    {
        var property = base.CreateProperty(member, serialization);
        // The base class leaves non-public members unreadable and unwritable unless attributed for
        // JSON, so a private [Authored] field would be skipped.
        property.Readable = true;
        property.Writable = true;
        return property;
    }

    static bool IsAuthored(MemberInfo member, Type type)
    {
        // This precedes the attribute test, so even a marked readonly field or get-only property
        // is refused.
        if (member is FieldInfo { IsInitOnly: true } or PropertyInfo { SetMethod: null } or not (FieldInfo or PropertyInfo)) return false;
        if (member is PropertyInfo property && property.GetIndexParameters().Length > 0) return false;
        if (member.IsDefined(typeof(AuthoredAttribute))) return true;
        // Marked members have already returned true, so a component's unmarked public fields stay
        // closed to JSON.
        if (type.IsAssignableTo(typeof(Component))) return false;
        if (member.IsDefined(typeof(NonSerializedAttribute)) || member.IsDefined(typeof(JsonIgnoreAttribute))) return false;
        return member is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod.IsPublic: true };
    }
}
