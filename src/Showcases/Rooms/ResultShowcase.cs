/*
 * Starts the real game and adds a component that waits until a level is loaded and no room switch
 * is under way. It then sets up a win and sends the flow to the result.
 */
using Engine;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Showcases.Rooms;

/// <summary>The result screen of a won level, and the flow from there to the lobby.</summary>
public sealed class ResultShowcase : Showcase
{
    const int LevelsWon = 3, Coins = 45;

    public override void Build()
    {
        MainScene.Start();
        new SceneObject("Victory").AddComponent<Victory>().SceneObject.KeepAcrossScenes();
    }

    /// <summary>Wins the first level without playing it.</summary>
    sealed class Victory : Component
    {
        protected override void OnFrame()
        {
            if (GameplayRoom.Current is not { Session: { } session, Controller: { } level } || Env.Instance.Rooms.IsSwitching) return;
            // Makes this a one-time step; the rest of the method still runs.
            Destroy(SceneObject);
            level.Enabled = false;
            session.Coins = Coins;
            session.ResetSublevelQuality();
            for (int i = 0; i < LevelsWon; i++) Env.Instance.Inventory.IncreaseLevel();
            // Left before the transition, so that the lobby's context is waiting when the flow
            // gets there.
            Env.Instance.Mailbox.AddMail<MetagameRoom>(
                new MetagameRoomContext(MetagameRoomContext.GameplaySessionResult.Completed, []), replaceExisting: true);
            Env.Instance.SDKFlow.ExecuteTransition(Transition.ToResult);
        }
    }
}
