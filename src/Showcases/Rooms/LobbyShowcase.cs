using Engine;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Showcases.Rooms;

/// <summary>Home between levels, as the player finds it when he comes back to the game.</summary>
public sealed class LobbyShowcase : Showcase
{
    public override void Build()
    {
        Preferences.SetInt(RunsCounterState.RUNS_KEY, 1);
        MainScene.Start();
    }
}
