using Engine;

namespace Gameplay.Construction;

/// <summary>The gusts that move the strings of balloons: a looping table of random bumps, sampled by time and position.</summary>
static class Wind
{
    const int Length = 1000, Gusts = 100, MinHalfWidth = 25, MaxHalfWidth = 100;

    /// <summary>Table entries for each real second, and for each world unit.</summary>
    const int EntriesPerSecond = 20, EntriesPerUnit = 5;

    static readonly PerWorld<float[]> gusts = new(BuildTable);

    public static float At(Vector3 point) => Sample(EntriesPerSecond * Time.Real + EntriesPerUnit * (point.X + point.Y + point.Z));

    static float Sample(double entry)
    {
        var table = gusts.Value;
        double floor = Math.Floor(entry);
        float fraction = (float)(entry - floor);
        int index = (int)(((long)floor % Length + Length) % Length);
        return (1 - fraction) * table[index] + fraction * table[(index + 1) % Length];
    }

    static float[] BuildTable()
    {
        var table = new float[Length];
        for (int i = 0; i < Gusts; i++)
        {
            int center = GameRandom.Range(0, Length), half = GameRandom.Range(MinHalfWidth, MaxHalfWidth);
            for (int c = -half; c <= half; c++)
                table[(center + c + Length) % Length] += MathF.Pow(MathF.Sin((1 - MathF.Abs(c) / half) * MathF.PI), 4);
        }
        return table;
    }
}
