using Engine;
using Modules.General;

namespace StartUp;

/// <summary>The scene that the game begins with, and that every room switch reloads.</summary>
public static class MainScene
{
    public const string Name = "Main";

    /// <summary>Starts the game in an empty world.</summary>
    public static void Start()
    {
        new SceneObject(nameof(FailureNotices)).AddComponent<FailureNotices>();
        FrameworkStartUp.Run();
        World.Current.Scenes.Register(Name,
            static () => EngineObject.Instantiate(Assets.Load<SceneObject>(MainSceneContent.Template)!));
        World.Current.Scenes.Load(Name);
    }
}
