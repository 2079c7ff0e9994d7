using Engine;
using Engine.Interface;
using Gameplay;

/// <summary>Builds the display over a level.</summary>
static class GameplayHud
{
    public static void Build(SceneObject room)
    {
        var canvas = Canvas.Make("Interface", parent: room.Transform);
        var info = RectTransform.Make("Level", canvas.Transform).SceneObject;
        var look = info.AddComponent<LevelInfo>();
        canvas.SceneObject.AddComponent<GameplayRoomUI>(ui => ui.levelInfoManager = info.AddComponent<LevelInfoManager>(manager =>
            (manager.generalLevelInfo, manager.bossLevelInfo, manager.bonusLevelInfo, manager.CurrentLevelInfo) = (look, look, look, look)));
    }
}
