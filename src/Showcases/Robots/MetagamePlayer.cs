using System.Collections;
using Engine;

namespace Showcases.Robots;

/// <summary>A scripted player for everything between levels. It has a <see cref="ScreenRobot"/> for each screen that it may meet.</summary>
public sealed class MetagamePlayer : Component
{
    const int Seed = 19;

    /// <summary>In the order of priority.</summary>
    readonly ScreenRobot[] robots =
    [
        new AdRobot(),
        new UnlockPopupRobot(),
        new ResultRobot(),
        new ChestRoomRobot(),
        new SingleChestRobot(),
        new PowerMeterRobot(),
        new ItemStoreRobot(),
        new RouletteRobot(),
        new GalleryRobot(),
        new BuilderRobot(),
        new LobbyRobot(),
    ];

    /// <summary>Its own generator, so that its decisions don't shift the game's random numbers.</summary>
    readonly Random random = new(Seed);

    /// <summary>Whether it presses play in the lobby.</summary>
    public bool StartsLevels { get; set; }

    /// <summary>The probability, from 0 to 1, that it takes a video or makes a purchase that it is offered.</summary>
    public float OfferChance { get; set; }

    /// <summary>Also considers the video that multiplies a level's coins, which soon buys it everything there is.</summary>
    public bool MultipliesCoins { get; set; }

    /// <summary>The probability, from 0 to 1, that it closes an ad before its end.</summary>
    public float EarlyCloseChance { get; set; }

    public static MetagamePlayer Make(bool startsLevels, float offerChance = 0)
    {
        var player = new SceneObject("Metagame Player").AddComponent<MetagamePlayer>(made =>
        {
            made.StartsLevels = startsLevels;
            made.OfferChance = offerChance;
        });
        player.SceneObject.KeepAcrossScenes();
        return player;
    }

    internal bool TakesOffer() => random.NextSingle() < OfferChance;

    internal bool ClosesAdEarly() => EarlyCloseChance > 0 && random.NextSingle() < EarlyCloseChance;

    internal T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    protected override void OnStarted()
    {
        foreach (var robot in robots) robot.Player = this;
        StartRoutine(Play());
    }

    IEnumerator Play()
    {
        while (true)
        {
            if (NextMove() is { } move) yield return move;
            yield return null;
        }
    }

    IEnumerator? NextMove()
    {
        if (Env.Instance?.SDKFlowStates == null) return null;
        foreach (var robot in robots) if (robot.NextMove() is { } move) return move;
        return null;
    }
}
