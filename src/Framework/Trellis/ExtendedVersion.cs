using System.Globalization;

namespace Modules.Trellis;

/// <summary>
/// A version of any number of parts. They compare as numbers, but keep how they were written: 1.01 comes before 1.1 and
/// isn't equal to it.
/// </summary>
public sealed class ExtendedVersion : IComparable<ExtendedVersion>, IComparable, IEquatable<ExtendedVersion>, ICloneable
{
    const char VersionSeparator = '.';

    readonly string[] splitStringRepresentation;
    readonly int[] intRepresentation;
    string? stringRepresentation;

    public ExtendedVersion(string version)
    {
        if (string.IsNullOrWhiteSpace(version)) throw new ArgumentException("Empty version string is not allowed!");
        splitStringRepresentation = version.Split(VersionSeparator);
        intRepresentation = [.. splitStringRepresentation.Select(Parse)];
    }

    public ExtendedVersion(params int[] versionNumbers)
    {
        if (versionNumbers.Length == 0) throw new ArgumentException("At least one version number must be specified!");
        foreach (int number in versionNumbers)
            if (number < 0)
                throw new ArgumentOutOfRangeException(nameof(versionNumbers), $"Negative version numbers like {number} are not allowed!");
        intRepresentation = [.. versionNumbers];
        splitStringRepresentation = [.. versionNumbers.Select(number => number.ToString(CultureInfo.InvariantCulture))];
    }

    public string StringRepresentation => stringRepresentation ??= string.Join(VersionSeparator, splitStringRepresentation);

    public static bool operator ==(ExtendedVersion? v1, ExtendedVersion? v2) => v1 is null ? v2 is null : v1.Equals(v2);
    public static bool operator !=(ExtendedVersion? v1, ExtendedVersion? v2) => !(v1 == v2);
    public static bool operator <(ExtendedVersion v1, ExtendedVersion v2) => Compare(v1, v2) < 0;
    public static bool operator <=(ExtendedVersion v1, ExtendedVersion v2) => Compare(v1, v2) <= 0;
    public static bool operator >(ExtendedVersion v1, ExtendedVersion v2) => v2 < v1;
    public static bool operator >=(ExtendedVersion v1, ExtendedVersion v2) => v2 <= v1;

    public int CompareTo(ExtendedVersion? other)
    {
        if (other is null) return 1;
        int shared = Math.Min(intRepresentation.Length, other.intRepresentation.Length);
        for (int i = 0; i < shared; i++)
        {
            int order = intRepresentation[i].CompareTo(other.intRepresentation[i]);
            if (order == 0) order = string.CompareOrdinal(splitStringRepresentation[i], other.splitStringRepresentation[i]);
            if (order != 0) return order;
        }
        return intRepresentation.Length.CompareTo(other.intRepresentation.Length);
    }

    public int CompareTo(object? obj) => obj is null or ExtendedVersion ? CompareTo((ExtendedVersion?)obj)
        : throw new ArgumentException($"Argument must be {typeof(ExtendedVersion).FullName} instance!");

    public bool Equals(ExtendedVersion? other) =>
        other is not null && splitStringRepresentation.AsSpan().SequenceEqual(other.splitStringRepresentation);

    public override bool Equals(object? obj) => Equals(obj as ExtendedVersion);

    public override int GetHashCode() => StringRepresentation.GetHashCode();

    /// <summary>The same numbers, plainly written.</summary>
    public object Clone() => new ExtendedVersion(intRepresentation);

    public override string ToString() => StringRepresentation;

    static int Compare(ExtendedVersion v1, ExtendedVersion v2)
    {
        ArgumentNullException.ThrowIfNull(v1);
        return v1.CompareTo(v2);
    }

    static int Parse(string subversion)
    {
        if (!int.TryParse(subversion, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            throw new ArgumentException($"Can't parse version {subversion}!");
        return number >= 0 ? number
            : throw new ArgumentOutOfRangeException(nameof(subversion), $"Negative version numbers like {subversion} are not allowed!");
    }
}
