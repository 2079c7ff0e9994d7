using Engine;

/// <summary>Base of the attributes that choose a field's drawer in a scene editor. In the game they only carry their arguments.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class PropertyAttribute : Attribute;

/// <summary>Shows the field as a button.</summary>
public sealed class ButtonAttribute : PropertyAttribute;

/// <summary>Labels the elements of an array with the values of an enumeration.</summary>
public sealed class EnumArrayAttribute(string propertyName, Type enumType) : PropertyAttribute
{
    public string PropertyName => propertyName;

    public Type EnumType => enumType;
}

/// <summary>Edits an enumeration as a set of flags.</summary>
public sealed class EnumFlagsAttribute : PropertyAttribute;

/// <summary>Marks a field that an instance may override, for <see cref="Serialization.SerializeUtility.DiffFields"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OverrideAttribute : Attribute;

/// <summary>Edits the field through the setter of the named property.</summary>
public class PropertyValueAttribute(string propertyName) : PropertyAttribute
{
    public string PropertyName => propertyName;
}

/// <summary>Edits the field as a sorting layer, through the setter of the named property.</summary>
public sealed class SortingLayerAttribute(string propertyName) : PropertyValueAttribute(propertyName);

/// <summary>Limits a link to resources of one type; any engine object by default.</summary>
public sealed class ResourceLinkAttribute(Type? resourceType = null) : PropertyAttribute
{
    public readonly Type resourceType = resourceType ?? typeof(EngineObject);
}

/// <summary>Edits a text as the name of a scene.</summary>
public sealed class SceneNameAttribute : PropertyAttribute;

/// <summary>Shows a vector in one line.</summary>
public sealed class VectorCompactAttribute : PropertyAttribute;
