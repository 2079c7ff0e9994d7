namespace Metagame;

/// <summary>The names of the rewards pool's lists that the reward screens draw from.</summary>
static class PrizeLists
{
    public const string NineChests = "NineChests", SingleChest = "SingleChest", Roulette = "Roulette", PowerMeter = "PowerMeter";
    public const string ThreeItemShop = "ThreeItemShop";

    public static IEnumerable<string> All => [NineChests, SingleChest, Roulette, PowerMeter, ThreeItemShop];
}
