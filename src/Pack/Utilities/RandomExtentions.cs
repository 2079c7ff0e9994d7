using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Normally distributed and weighted random numbers, from a generator of their own that differs in every run.</summary>
public static class RandomExtentions
{
    static readonly PerWorld<State> state = new(static () => new State());

    /// <summary>A standard normal value, by the Box–Muller method.</summary>
    public static double RandomGauss()
    {
        var source = state.Value;
        source.available = !source.available;
        if (!source.available) return source.nextGauss;

        // In (0, 1], because the logarithm of 0 is infinite.
        double radius = Math.Sqrt(-2 * Math.Log(1 - source.randomizer.NextDouble()));
        double angle = Math.Tau * source.randomizer.NextDouble();
        source.nextGauss = radius * Math.Sin(angle);
        return radius * Math.Cos(angle);
    }

    public static double RandomGauss(float sigma) => RandomGauss() * sigma;

    public static double RandomGauss(float mu, float sigma) => RandomGauss(sigma) + mu;

    /// <summary>The running sums of the weights.</summary>
    public static int[] GetWeights(DropWeight[] data)
    {
        int sum = 0;
        return Array.ConvertAll(data, entry => sum += entry.weight);
    }

    /// <summary>An index, drawn in proportion to the steps of the running sums; <see cref="int.MinValue"/> for an empty array.</summary>
    public static int RandomWeight(int[] weights)
    {
        if (weights is not [.., var total]) return int.MinValue;
        int draw = total > 0 ? state.Value.randomizer.Next(total) + 1 : total;
        return Array.FindIndex(weights, sum => sum >= draw);
    }

    /// <summary>
    /// The value of an entry, drawn in proportion to the weights. If all are 0 it is the first; <see cref="int.MinValue"/> without entries.
    /// </summary>
    public static int RandomWeight(DropWeight[] data) => RandomWeight(GetWeights(data)) is >= 0 and var index
        ? data[index].value
        : int.MinValue;

    [Authored]
    public sealed class DropWeight
    {
        public int value, weight;
    }

    sealed class State
    {
        public readonly Random randomizer = new(GameRandom.Range(0, int.MaxValue));

        /// <summary>Whether <see cref="nextGauss"/> holds the second half of the last pair.</summary>
        public bool available;
        public double nextGauss;
    }
}
