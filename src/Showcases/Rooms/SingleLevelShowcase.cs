using Engine;
using Gameplay.Construction;
using StartUp;

namespace Showcases.Rooms;

/// <summary>Base of showcases that offer one level in the real gameplay room, to be played by hand. It restarts when it is over.</summary>
public abstract class SingleLevelShowcase(string level) : Showcase
{
    public override void Build()
    {
        LevelBench.StartGame();
        World.Current.Scenes.Register(MainScene.Name, static () =>
        {
            Env.Instance.UI.Overlay.CloseAll();
            Env.Instance.Rooms.OnMainSceneLoaded();
        });
        LevelBench.EnterRoom(level);
        new SceneObject("Restarter").AddComponent<Restarter>(restarter => restarter.Level = level).SceneObject.KeepAcrossScenes();
    }

    sealed class Restarter : Component
    {
        public string Level { get; set; } = "";

        protected override void OnFrame()
        {
            bool isOver = GameplayRoom.Current?.Controller is { SceneObject.ActiveSelf: false };
            if (isOver && !Env.Instance.Rooms.IsSwitching) LevelBench.EnterRoom(Level);
        }
    }
}
