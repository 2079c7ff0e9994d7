namespace Engine.Sound.Synthesis;

/// <summary>Loudness as the ear hears it (ITU-R BS.1770), in LUFS. One channel counts as two speakers playing the same.</summary>
static class Meter
{
    const int Slot = Clock.Rate / 50;

    /// <param name="whole">True: gated over the whole length, as for music. False: the loudest 200 ms, about what the ear adds up.</param>
    public static float Loudness(Recording clip, bool whole) => whole ? Gated(Slots(clip)) : Loudest(clip, .2f);

    /// <summary>The loudness of the loudest stretch of so many seconds.</summary>
    public static float Loudest(Recording clip, float seconds) =>
        Decibels(Windows(Slots(clip), (int)MathF.Round(seconds * Clock.Rate / Slot)).Max());

    static double[] Slots(Recording clip)
    {
        double[] slots = new double[clip.Length / Slot + 1];
        foreach (float[] channel in clip.Channels) AddEnergy(channel, slots, clip.Channels.Length == 1 ? 2 : 1);
        return slots;
    }

    static float Gated(double[] slots)
    {
        double[] windows = Windows(slots, 20).Where(energy => Decibels(energy) > -70).DefaultIfEmpty(0).ToArray();
        float gate = Decibels(windows.Average()) - 10;
        return Decibels(windows.Where(energy => Decibels(energy) >= gate).DefaultIfEmpty(0).Average());
    }

    static IEnumerable<double> Windows(double[] slots, int width)
    {
        for (int i = 0; i == 0 || i + width <= slots.Length; i++) yield return slots.Skip(i).Take(width).Sum() / (width * Slot);
    }

    static float Decibels(double energy) => (float)(-.691 + 10 * Math.Log10(energy + 1e-12));

    static void AddEnergy(float[] channel, double[] slots, double weight)
    {
        var head = Section.Shelf(1681.97, 3.99984, .70718);
        var low = Section.HighPass(38.1355, .50033);
        for (int i = 0; i < channel.Length; i++)
        {
            double value = low.Next(head.Next(channel[i]));
            slots[i / Slot] += value * value * weight;
        }
    }

    /// <summary>One section of the standard's weighting filter.</summary>
    sealed class Section(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        double first, second;

        public double Next(double value)
        {
            double result = b0 / a0 * value + first;
            first = b1 / a0 * value - a1 / a0 * result + second;
            second = b2 / a0 * value - a2 / a0 * result;
            return result;
        }

        public static Section Shelf(double hertz, double gain, double q)
        {
            double k = Math.Tan(Math.PI * hertz / Clock.Rate);
            double high = Math.Pow(10, gain / 20);
            double band = Math.Pow(high, .4996667741545416);
            return new(high + band * k / q + k * k, 2 * (k * k - high), high - band * k / q + k * k,
                1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
        }

        public static Section HighPass(double hertz, double q)
        {
            double k = Math.Tan(Math.PI * hertz / Clock.Rate);
            double a0 = 1 + k / q + k * k;
            return new(a0, -2 * a0, a0, a0, 2 * (k * k - 1), 1 - k / q + k * k);
        }
    }
}
