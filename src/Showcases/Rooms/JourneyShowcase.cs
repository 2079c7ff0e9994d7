using System.Collections;
using Engine;
using Modules.UiKit.FlowKit;
using Showcases.Robots;

namespace Showcases.Rooms;

/// <summary>
/// A new player's first minutes, played by robots: a level, its result, the lobby, the builder and a reward screen. The program
/// ends in the lobby once all were visited, or logs an error if they get stuck.
/// </summary>
public sealed class JourneyShowcase : Showcase
{
    public override void Build()
    {
        ScriptedGame.StartWithRobots();
        new SceneObject("Itinerary").AddComponent<Itinerary>().SceneObject.KeepAcrossScenes();
    }

    sealed class Itinerary : Component
    {
        const float LimitSeconds = 240;

        readonly HashSet<string?> statesToVisit = [State.ResultWin, State.BuilderUnlock, State.SingleChest, State.Main];

        protected override void OnStarted() => StartRoutine(Follow());

        protected override void OnFrame()
        {
            if (Time.Real < LimitSeconds) return;
            string? state = Env.Instance?.SDKFlow?.CurrentState?.StateAlias;
            Log.Error($"The journey is stuck in \"{state}\". Not visited: {string.Join(", ", statesToVisit)}.");
            World.Current.Finish();
        }

        IEnumerator Follow()
        {
            while (Env.Instance?.SDKFlowStates == null) yield return null;
            // Asked once a frame, so a state that the flow only passes through doesn't count.
            while (statesToVisit.Count > 0 || !ScriptedGame.IsInLobby)
            {
                statesToVisit.Remove(Env.Instance.SDKFlow.CurrentState?.StateAlias);
                yield return null;
            }
            World.Current.Finish();
        }
    }
}
