using Engine;
using Gameplay.Construction;

namespace Showcases.Rooms;

/// <summary>The display over a level with everything on it: the second of three gaps, and more kinds of blocks than fit.</summary>
public sealed class HudShowcase : Showcase
{
    const string LevelName = "harbour_chain_lvl_05";

    public override void Build()
    {
        LevelBench.StartGame();
        int level = Env.Instance.LevelChains.GetLevelByRefID(LevelName);
        Env.Instance.Inventory.SetLevel(level);
        var info = Env.Instance.LevelChains.GetChain(level)!.ChainItems[level];
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(info, null) { ForcedSublevel = 1 }, replaceExisting: true);
        Env.Instance.Rooms.SwitchToRoom(typeof(GameplayRoom).FullName!, reloadScene: false, null);
    }
}
