namespace Engine.Sound.Synthesis;

/// <summary>One note to play. Time and length are in beats from the start of the piece.</summary>
readonly record struct NoteEvent(string Instrument, double Time, double Length, int Note, bool Accent);
