namespace Engine;

/// <summary>Random numbers of the game. With the same seed they come in the same order.</summary>
public static class GameRandom
{
    static readonly PerWorld<Random> source = new(() => new Random());

    /// <summary>Starts the numbers anew.</summary>
    public static int Seed { set => source.Value = new Random(value); }

    /// <summary>From 0 up to 1.</summary>
    public static float Value => source.Value.NextSingle();

    /// <summary>A whole number from the first up to, but not, the second; the first if there is none between.</summary>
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
