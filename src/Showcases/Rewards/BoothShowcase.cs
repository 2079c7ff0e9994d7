using System.Collections;
using Engine;
using Modules.UiKit.FlowKit;
using Showcases.Robots;

namespace Showcases;

/// <summary>
/// A reward screen in the running game, for a player with coins and keys to spend. Closing it leads on to the lobby, which
/// shows the skin that was won. A saved game that is given with "--save" keeps its own level, coins and keys.
/// </summary>
/// <param name="state">The flow state that shows the screen.</param>
public abstract class BoothShowcase(string state) : Showcase
{
    /// <summary>At this level the single chest is offered for a video.</summary>
    const int Level = 9;
    const int Coins = 820, Keys = 3;

    public sealed override void Build()
    {
        ScriptedGame.StartInLobby();
        ScriptedGame.Run(Open());
    }

    IEnumerator Open()
    {
        while (Env.Instance?.SDKFlowStates == null) yield return null;
        var env = Env.Instance;
        if (env.Storage.IsFirstLaunch)
        {
            env.Inventory.SetLevel(Level);
            env.Inventory.Coins.Count = Coins;
            env.Inventory.Keys.Count = Keys;
        }
        while (!ScriptedGame.IsInLobby) yield return null;
        env.SDKFlow.SetState(state);
    }
}

/// <summary>Nine chests and three keys; videos give more.</summary>
public sealed class ChestRoomShowcase() : BoothShowcase(State.NineChest);

/// <summary>One chest, one gift.</summary>
public sealed class SingleChestShowcase() : BoothShowcase(State.SingleChest);

/// <summary>The wheel, with its free spin.</summary>
public sealed class RouletteShowcase() : BoothShowcase(State.Roulette);

/// <summary>Three strikes of the hammer.</summary>
public sealed class PowerMeterShowcase() : BoothShowcase(State.PowerMeter);

/// <summary>The shopkeeper's three offers; the coins are enough for one of the two that have a price.</summary>
public sealed class ItemStoreShowcase() : BoothShowcase(State.ItemStore);

/// <summary>The wardrobe of skins and transports.</summary>
public sealed class GalleryShowcase() : BoothShowcase(State.Collection);
