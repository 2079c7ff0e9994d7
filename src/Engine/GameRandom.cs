namespace Engine;

/// <summary>The game's random number generator. The same seed gives the same sequence.</summary>
public static class GameRandom
{
    static readonly PerWorld<Random> source = new(() => DefaultSeed is { } seed ? new Random(seed) : new Random());

    /// <summary>The seed with which the generator of each new world begins; null for a different one each time.</summary>
    public static int? DefaultSeed { get; set; }

    /// <summary>Reseeds the generator.</summary>
    public static int Seed { set => source.Value = new Random(value); }

    /// <summary>A random number from 0 (inclusive) to 1 (exclusive).</summary>
    public static float Value => source.Value.NextSingle();

    /// <summary>A random integer from the first (inclusive) to the second (exclusive); the first if the range is empty.</summary>
    public static int Range(int from, int to) => to <= from ? from : source.Value.Next(from, to);

    public static float Range(float from, float to) => from + (to - from) * source.Value.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public static Vector3 InsideSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() <= 1) return point;
        }
    }
}
