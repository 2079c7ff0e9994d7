using System.Collections;
using Engine;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using StartUp;

namespace Showcases.Rooms;

/// <summary>
/// A new player's first minutes, played by robots: a level, its result, the lobby, the builder and a reward screen. The program
/// ends in the lobby once all were met, or logs an error if they get stuck.
/// </summary>
public sealed class JourneyShowcase : Showcase
{
    public override void Build()
    {
        MainScene.Start();
        LevelPlayer.Make();
        HomePlayer.Make(startsLevels: true);
        new SceneObject("Itinerary").AddComponent<Itinerary>().SceneObject.KeepAcrossScenes();
    }

    sealed class Itinerary : Component
    {
        const float LimitSeconds = 240;

        readonly HashSet<string?> ahead = [State.ResultWin, State.BuilderUnlock, State.SingleChest, State.Main];

        protected override void OnStarted() => StartRoutine(Follow());

        protected override void OnFrame()
        {
            if (Time.Real < LimitSeconds) return;
            Log.Error($"The journey is stuck in \"{Env.Instance?.SDKFlow?.CurrentState?.StateAlias}\". Not met: {string.Join(", ", ahead)}.");
            World.Current.Finish();
        }

        IEnumerator Follow()
        {
            while (Env.Instance?.SDKFlowStates == null) yield return null;
            // Asked once a frame, so a state that the flow only passes through doesn't count.
            while (ahead.Count > 0 || Env.Instance.Rooms is not { CurrentRoom: MetagameRoom, IsSwitching: false })
            {
                ahead.Remove(Env.Instance.SDKFlow.CurrentState?.StateAlias);
                yield return null;
            }
            World.Current.Finish();
        }
    }
}
