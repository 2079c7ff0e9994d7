namespace Engine;

enum PreferenceKind : byte { None, Int, Float, Text }

/// <summary>A number as its bits, or a text.</summary>
readonly record struct PreferenceValue(PreferenceKind Kind, int Bits, string? Text);
