/*
 * Plays an endless run of bridge crossings on one level. Build sets the camera and the land from
 * the level file, then adds Rides, whose Begin loads a fresh stage, hero and transport for every
 * round. OnFrame starts the ride after a pause and calls Begin again some time after a win or a
 * fall, while OnPhysicsStep checks the bridge's tension.
 */
using Art;
using Engine;
using Engine.Rendering;
using Gameplay.Character;
using Gameplay.Construction;
using static Gameplay.Character.TransportController;

namespace Showcases;

/// <summary>The heroes in turn cross a sound bridge, and then one that isn't.</summary>
public sealed class CrossingShowcase : Showcase
{
    const string LevelName = "levels/tutorial_chain_lvl_04";

    public override void Build()
    {
        LevelBench.StartGame();
        var stage = Assets.Load<LevelFile>(LevelName)!.Stages[0];
        var lens = new Lens();
        var center = new Vector2(stage.Camera.X, stage.Camera.Y);
        Diorama.AddCamera(LightingPresets.Day, center, stage.Camera.Height / 2, lens);
        var bolts = Assets.Load<LevelFile>(LevelName)!.Grounds;
        // The land is given the last cell of the first ground and the first cell of the second,
        // the two edges of the gap.
        Land.Make(null, lens, LightingPresets.Day, center.X, bolts[0].Cells[^1].X, bolts[1].Cells[0].X);
        Time.Scale = 1.5f;
        new SceneObject("Rides").AddComponent<Rides>();
    }

    sealed class Rides : Component
    {
        const float Patience = 1.2f, Rest = 3.5f;

        ConstructionStage? stage;
        TransportController? transport;
        CharController? hero;
        int round;
        float wait;

        protected override void OnStarted() => Begin();

        protected override void OnPhysicsStep()
        {
            // An idle transport means that the stage's physics hasn't been started by OnFrame yet.
            if (transport!.CurrentState != State.Idle) stage!.CheckTension();
        }

        protected override void OnFrame()
        {
            // One number serves for two pauses. It falls from 1.2 to 0 before the start, is held
            // at 0 during the ride, and after the end runs on below zero until it passes -3.5.
            wait -= Time.Delta;
            if (wait > 0) return;
            if (transport!.CurrentState == State.Idle)
            {
                stage!.InitPhysics();
                transport.StartMovement();
            }
            else if (transport.CurrentState is State.Win or State.Fall)
            {
                if (wait < -Rest) Begin();
                return;
            }
            wait = 0;
        }

        void Begin()
        {
            // Nothing to clear in the first round; later the old stage, hero and transport must go
            // before new ones take their place.
            if (stage != null)
            {
                Destroy(stage.Controller!.SceneObject);
                Destroy(transport!.SceneObject);
                Destroy(hero!.SceneObject);
            }
            var file = Assets.Load<LevelFile>(LevelName)!.Stages[0];
            bool isSound = round % 2 == 0;
            // Each hero gets two rounds, first the sound bridge and then the faulty one: rounds 0
            // and 1 give _00, 2 and 3 give _01, 4 and 5 give _02, and round 6 is back at _00.
            string item = $"_0{round / 2 % 3}";
            round++;
            stage = LevelBench.Load(LevelName);
            LevelBench.Build(stage, isSound ? file.Solutions[0] : file.Mistake.Blocks);
            hero = Instantiate(Assets.Load<CharController>("skins/skin" + item)!);
            transport = Instantiate(Assets.Load<TransportController>("transports/transport" + item)!);
            var splash = Assets.Load<SceneObject>("effects/WaterSplash");
            hero.SetVfxPrefabs(splash);
            hero.Init(shouldScratch: !isSound);
            transport.Init(stage, hero, StartPoint.StageStart, splash);
            wait = Patience;
        }
    }
}
