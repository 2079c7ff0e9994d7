using Engine;
using Engine.Rendering;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases;

namespace Bench;

/// <summary>From the result screen's last button to the builder's first picture, with every building standing, in low detail.</summary>
sealed class BuilderEnter : Benchmark
{
    /// <summary>About as long as a player spends on the result screen, behind which the builder warms up.</summary>
    const int ResultFrames = 360;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Detail.IsHigh = false;
        LevelVisit.StartGame(world);
        BuilderVisit.StoreFinishedWorld();
        yield return new("builder-enter", Median(5, Enter, prepare: WinLevel), 120, "ms");

        void WinLevel()
        {
            var builder = BuilderService.Service!;
            while (builder.Mode != BuilderMode.None)
            {
                builder.TrophiesService.EqualizeLevelTrophy(BuilderData.Instance.TrophyTypes[0]);
                builder.HideBuilder();
            }
            Env.Instance.SDKFlow.SetState(State.Main);
            LevelVisit.GoToLobby(world);
            LevelVisit.Play();
            while (!LevelVisit.IsEntered) Window.Advance(world, 1 / 60f);
            // With everything built, only a trophy leads into the builder.
            Preferences.DeleteKey($"trophy_{BuilderData.Instance.TrophyTypes[0]}_in_lobby");
            Env.Instance.SDKFlow.ExecuteTransition(Transition.ToResult);
            for (int i = 0; i < ResultFrames; i++) Window.Advance(world, 1 / 60f);
            Window.Draw();
        }

        void Enter()
        {
            Env.Instance.UIKitScreens.HideCurrent(null, null);
            while (BuilderService.Service!.Mode == BuilderMode.None) Window.Advance(world, 1 / 60f);
            Window.Advance(world, 1 / 60f);
            Window.Draw();
        }
    }
}
