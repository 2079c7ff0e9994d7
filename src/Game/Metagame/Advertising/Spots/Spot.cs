using Art;
using Engine;

namespace Metagame.Advertising;

/// <summary>One of the game's own commercials: a gag of four seconds for a firm of the hero's world.</summary>
/// <param name="Name">Of its set's template, and of its clip in "Animation/Spots".</param>
/// <param name="Brand">The title.</param>
/// <param name="Promise">The first line below the set.</param>
/// <param name="Punchline">The second, which the clip's event "Punchline" reveals.</param>
/// <param name="Icon">For the banner.</param>
/// <param name="Tint">Of the backdrop.</param>
/// <param name="BuildSet">Adds the actors and props that the clip moves by name.</param>
public sealed record Spot(string Name, string Brand, string Promise, string Punchline, string Icon, Color Tint, Action<Transform> BuildSet)
{
    public static readonly Spot[] All =
    [
        new("Planks", "BEAVER & SONS", "Planks you can trust.", "Now with fewer bites!", "pet-beaver", Palette.Water, SpotSets.Planks),
        new("Airline", "GOBLIN AIR", "We get you up there.", "The way down is free!", "block-balloon", Palette.Sky, SpotSets.Airline),
        new("Bank", "PIG & PARTNERS", "Your coins are safe with us.", "We stand our ground!", "piggy", Palette.Rosy, SpotSets.Bank),
        new("Kettle", "KETTLE GT", "From zero to tea in four seconds.", "Brakes sold separately!", "cart-kettle", Palette.GoldDark,
            SpotSets.Kettle),
        new("Taxi", "ROYAL FROG TAXI", "The fare is one kiss.", "Prince not guaranteed!", "heart", Palette.FarGreen, SpotSets.Taxi),
    ];

    public string SetTemplate => $"HouseAds/Sets/{Name}";

    /// <summary>The spots take turns, so any number from 0 names one.</summary>
    public static Spot Of(int creative) => All[creative % All.Length];
}
