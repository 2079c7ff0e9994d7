using System.Collections;
using System.Globalization;

namespace Modules.General.Abstraction;

/// <summary>
/// The range, ends included, in which the game can work with a tunable number, or with each number of a list. A manifest's value
/// outside it is ignored.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BoundsAttribute(float min, float max) : Attribute
{
    /// <summary>The fewest entries of a list.</summary>
    public int MinCount { get; set; } = 1;

    /// <summary>The most entries of a list.</summary>
    public int MaxCount { get; set; } = int.MaxValue;

    public bool Contains(object value) => value is ICollection list
        ? list.Count >= MinCount && list.Count <= MaxCount && list.Cast<object>().All(Contains)
        : Convert.ToSingle(value, CultureInfo.InvariantCulture) is var number && number >= min && number <= max;

    public override string ToString() =>
        $"from {min} to {max} (a list: {(MinCount == MaxCount ? "exactly" : "at least")} {MinCount} of these)";
}
