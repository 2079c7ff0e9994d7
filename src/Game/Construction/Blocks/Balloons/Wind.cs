using Engine;

namespace Gameplay.Construction;

/// <summary>Gusts that pass over the level and move the strings of balloons.</summary>
static class Wind
{
    const int Length = 1000, Gusts = 100;

    static readonly PerWorld<float[]> record = new(MakeRecord);

    public static float At(Vector3 place) => At(20 * Time.Real + 5 * (place.X + place.Y + place.Z));

    public static float At(double moment)
    {
        var table = record.Value;
        double floor = Math.Floor(moment);
        float share = (float)(moment - floor);
        int index = (int)(((long)floor % Length + Length) % Length);
        return (1 - share) * table[index] + share * table[(index + 1) % Length];
    }

    static float[] MakeRecord()
    {
        var table = new float[Length];
        for (int i = 0; i < Gusts; i++)
        {
            int middle = GameRandom.Range(0, Length), half = GameRandom.Range(25, 100);
            for (int c = -half; c <= half; c++)
                table[(middle + c + Length) % Length] += MathF.Pow(MathF.Sin((1 - MathF.Abs(c) / half) * MathF.PI), 4);
        }
        return table;
    }
}
