/*
 * Builds every placement of a chord's steps within a range, then picks the one that scores lowest
 * on centring, spacing and movement from the chord before.
 */
namespace Engine.Sound.Synthesis;

/// <summary>Chooses where to play the notes of a chord, so that each voice moves as little as it can.</summary>
static class Voicing
{
    public static int[] Next(Chord chord, int[]? before, int low, int high) =>
        Candidates(chord, low, high).MinBy(notes => Cost(notes, before, (low + high) / 2))!;

    static IEnumerable<int[]> Candidates(Chord chord, int low, int high)
    {
        IEnumerable<int[]> all = [[]];
        foreach (int step in chord.Steps)
        {
            // A step without a place would leave no candidates at all; a range of twelve notes or
            // more holds each step.
            int[] places = Enumerable.Range(low, high - low + 1).Where(note => (note - chord.Root - step) % 12 == 0).ToArray();
            all = all.SelectMany(notes => places.Select(note => notes.Append(note).ToArray()));
        }
        return all.Select(notes => notes.Order().ToArray());
    }

    static int Cost(int[] notes, int[]? before, int middle)
    {
        int cost = Math.Abs(notes.Sum() / notes.Length - middle) + Math.Max(0, notes[^1] - notes[0] - 14) * 4;
        // Low thirds and unisons cost extra, but only below note 52.
        for (int i = 1; i < notes.Length; i++)
            cost += (notes[i] - notes[i - 1]) switch { 1 => 24, 2 => 2, < 5 when notes[i] < 52 => 6, _ => 0 };
        if (before == null) return cost;
        // Extra voices compare with the old top note. With equal counts, moving the top voice 3
        // semitones costs 12, an inner one 6.
        for (int i = 0; i < notes.Length; i++) cost += 2 * Math.Abs(notes[i] - before[Math.Min(i, before.Length - 1)]);
        return cost + 2 * Math.Abs(notes[^1] - before[^1]);
    }
}
