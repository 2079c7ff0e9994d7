using Engine;
using Gameplay;
using Gameplay.Construction;

namespace Showcases.Rooms;

/// <summary>The display over a level with everything on it: the second of three gaps, and more kinds of blocks than fit.</summary>
public sealed class Hud : Showcase
{
    const int Level = 20;

    public override void Build()
    {
        LevelBench.StartGame();
        Env.Instance.Inventory.SetLevel(Level);
        var level = Env.Instance.LevelChains.GetChain(Level)!.ChainItems[Level];
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(level, null) { ForcedSublevel = 1 }, replaceExisting: true);
        Env.Instance.Rooms.SwitchToRoom(typeof(GameplayRoom).FullName!, reloadScene: false, null);
    }
}
