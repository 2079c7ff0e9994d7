/*
 * Opens the builder on a finished world and runs an endless salute there. The preparation callback
 * stores the world before the builder is entered and adds the Gunner, whose routine waits for the
 * builder, points the camera at the trophies and fires at a steady pace. Each shot's callback
 * plays the sound and changes camera and background, all chosen by the shot's number.
 */
using System.Collections;
using Engine;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;

namespace Showcases;

/// <summary>
/// What the builder can do beyond its shows: the cannon fires, each shot shakes or punches the camera and brings the next type of
/// background gradient (every other round a baked one), and the trophies float.
/// </summary>
public sealed class SaluteShowcase : Showcase
{
    const float SecondsPerShot = 1.6f;

    public override void Build() => BuilderVisit.Start(State.BuilderFreeLook, static () =>
    {
        BuilderVisit.StoreFinishedWorld();
        new SceneObject("Gunner").AddComponent<Gunner>();
    });

    sealed class Gunner : Component
    {
        protected override void OnStarted() => StartRoutine(Run());

        static IEnumerator Run()
        {
            while (BuilderController.Instance == null) yield return null;
            // Safe to read only after the wait above, as the Gunner is created while the lobby is
            // still shown.
            var world = BuilderController.Instance;
            var rock = world.FindLocationController(BuilderData.Instance.TrophiesLocationId)!;
            BuilderService.Service!.Events.ImmediateCameraMove(BuilderEvents.CameraAnchorInfo.CreateWithTransform(rock.CameraAnchor));
            foreach (var place in TrophyRoots.Instance!.trophyRoots) Float(place.objectAnchor);
            var cannon = world.GetComponentInChildren<Cannon>()!;
            for (int shot = 1; ; shot++)
            {
                // The lambda captures the loop variable itself, so the callback has to come before
                // the next shot raises the number.
                cannon.Animation.PlayShotAnimations(() => ShowNextEffect(world, shot));
                yield return Wait.Seconds(SecondsPerShot);
            }
        }

        static void Float(Transform trophy)
        {
            const float Lift = .2f;
            // The trophy is lifted before the view is added, and the view's amplitude is half the
            // lift, which leaves room for the downward swing.
            trophy.LocalPosition += Vector3.UnitY * Lift;
            trophy.AddComponent<FunFairArtifactView>(view =>
            {
                view.model = trophy;
                view.rotationSpeed = 60;
                view.flyingSpeed = 2;
                view.flyingAmplitude = Lift / 2;
            });
        }

        static void ShowNextEffect(BuilderController world, int shot)
        {
            Env.Instance.Sound.Play("Blast");
            var shakes = world.BuilderCamera.GetOrAddShakesContainer();
            if (shot % 2 == 0) shakes.Shake(.5f, new(.2f), vibrato: 20, randomness: 90);
            else shakes.Punch(.5f, new(0, 0, -1), vibrato: 8, elasticity: .5f);
            var types = Enum.GetValues<GradientType>();
            var background = world.BuilderCamera.GetComponent<GradientBackground>()!;
            // Shots count from 1, so the first one shows the second type, and the first type comes
            // when the remainder returns to 0.
            background.GradientType = types[shot % types.Length];
            // The whole-number quotient is the round, and odd rounds are baked. With 3 types,
            // shots 1 and 2 are not baked, 3 to 5 are, and 6 to 8 are not.
            background.UseBakedRenderTexture = shot / types.Length % 2 == 1;
            background.SetDirty();
        }
    }
}
