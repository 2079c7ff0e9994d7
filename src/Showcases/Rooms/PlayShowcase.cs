using Engine;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Showcases.Rooms;

/// <summary>The game itself, level after level, without the lobby between them.</summary>
public sealed class PlayShowcase : Showcase
{
    public override void Build()
    {
        MainScene.Start();
        var player = new SceneObject("Next level").AddComponent<NextLevel>();
        player.SceneObject.KeepAcrossScenes();
    }

    /// <summary>Presses the lobby's play button as soon as it is there.</summary>
    sealed class NextLevel : Component
    {
        protected override void OnFrame()
        {
            if (Env.Instance is { Rooms: { CurrentRoom: MetagameRoom, IsSwitching: false } } game)
                game.SDKFlow.ExecuteTransition(Transition.ToGameplay);
        }
    }
}
