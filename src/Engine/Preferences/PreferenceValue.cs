namespace Engine;

enum PreferenceKind : byte { None, Int, Float, Text }

/// <summary>A stored value: the bits of an int or a float, or a string.</summary>
readonly record struct PreferenceValue(PreferenceKind Kind, int Bits, string? Text);
