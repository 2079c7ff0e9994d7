/*
 * Starts the game, then checks in each frame whether the lobby is the current room with no switch
 * under way, and if so sends the flow on to gameplay.
 */
using System.Collections;
using Engine;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using StartUp;

namespace Showcases.Rooms;

/// <summary>The game itself, level after level, without the lobby between them.</summary>
public sealed class PlayShowcase : Showcase
{
    public override void Build()
    {
        MainScene.Start();
        ScriptedGame.Run(SkipEachLobby());
    }

    static IEnumerator SkipEachLobby()
    {
        while (true)
        {
            if (ScriptedGame.IsInLobby) Env.Instance.SDKFlow.ExecuteTransition(Transition.ToGameplay);
            yield return null;
        }
    }
}
