/*
 * Plays a level's final scenes in an endless loop. Stage.Next clears the last scene and hero,
 * picks the next entry of the program, and shows its opening view. A timer then moves the camera
 * to the final view and starts the actions, whose callback sets another timer that leads back to
 * Next. Nothing else drives the loop, so it goes on only if that callback is called.
 */
using Art;
using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;

namespace Showcases;

/// <summary>The scenes that a level can end with, one after the other, each as often as it has ways to go.</summary>
public sealed class EndingsShowcase : Showcase
{
    /// <summary>
    /// Ways is how often a scene is shown in a row before the next has its turn, 14 showings in all
    /// for one pass.
    /// </summary>
    static readonly (string Scene, int Ways)[] program =
        [("Chest", 2), ("Intro", 1), ("Rescue", 1), ("Princess", 5), ("Artifact", 4), ("Bonus", 1)];

    public override void Build()
    {
        LevelBench.StartGame();
        var lens = new Lens();
        var camera = Diorama.AddCamera(LightingPresets.Day, default, 4, lens);
        Land.Make(null, lens, LightingPresets.Day, 1, -6, -1.6f);
        Time.Scale = 1.5f;
        new SceneObject("Program").AddComponent<Stage>(stage => stage.Camera = camera);
    }

    sealed class Stage : Component
    {
        const float Teaser = 1.5f, Applause = 1.5f;

        public Camera Camera = null!;

        ConstructionFinalSceneVariant? scene;
        CharController? hero;
        int part, way;

        protected override void OnStarted() => Next();

        void Next()
        {
            if (scene != null) Destroy(scene.SceneObject);
            if (hero != null) Destroy(hero.SceneObject);
            // Here way still counts the showings done. Chest runs with way 1 and 2; the next call
            // finds 2 == 2, moves to Intro and starts again from 0. After Bonus the remainder
            // leads back to Chest.
            if (way == program[part].Ways)
            {
                part = (part + 1) % program.Length;
                way = 0;
            }
            way++;
            // Another level, another way.
            Env.Instance.Inventory.IncreaseLevel();
            scene = Instantiate(Assets.Load<ConstructionFinalSceneVariant>($"finals/{program[part].Scene}")!);
            scene.Init();
            hero = Instantiate(Assets.Load<CharController>("skins/skin_00")!, new(0, 0, Depths.Middle), Quaternion.Identity);
            hero.Transform.LocalScale = new(1.38f);
            hero.Init(shouldScratch: false);
            Show(scene.StartCameraPosition, scene.StartCameraHeight);
            TimerComponent.Create(SceneObject, Teaser, () =>
            {
                Show(scene.FinalCameraPosition, scene.FinalCameraHeight);
                scene.StartActions(hero, 25, () => TimerComponent.Create(SceneObject, Applause, Next));
            });
        }

        void Show(Vector2 center, float height)
        {
            Camera.Transform.Position = new(center, -40);
            // Size is half the visible height. For a height of 8 it is 4, and the horizon lies 2
            // above the centre, halfway to the upper edge.
            Camera.Size = height / 2;
            Camera.Lens!.Horizon = center.Y + height / 4;
        }
    }
}
