using System.Collections;
using Art.Builder;
using Engine;

namespace Showcases;

/// <summary>The builder's world from the first building to the last, in a minute; then the trophies arrive.</summary>
public sealed class SkyFairShowcase : Showcase
{
    public override void Build() => new SceneObject("Tour").AddComponent<Tour>();

    sealed class Tour : Component
    {
        protected override void OnStarted() => StartRoutine(Run(new()));

        static IEnumerator Run(PretendWorld world)
        {
            foreach (var island in world.Parts.Islands.Where(island => island.Plots.Count > 0))
            {
                world.FlyTo(island.CameraAnchor);
                yield return Wait.Seconds(2);
                if (!island.Earth.IsActive) PretendWorld.Open(island);
                foreach (var (i, plot) in island.Plots.Index())
                {
                    yield return Wait.Seconds(1);
                    PretendWorld.Clear(plot);
                    yield return Wait.Seconds(BuilderWorld.SecondsToClear);
                    PretendWorld.Preview(plot, Livery.All[i % Livery.All.Count].Id);
                    PretendWorld.Cheer(plot);
                }
                foreach (var item in island.Decor.SelectMany(set => set.Items))
                {
                    yield return Wait.Seconds(.2f);
                    PretendWorld.Grow(item);
                }
                yield return Wait.Seconds(3);
            }
            world.FlyTo(world["trophies"].CameraAnchor, 2);
            foreach (var place in world.Parts.Trophies)
            {
                yield return Wait.Seconds(1.6f);
                PretendWorld.Award(place).SetTrigger("AppearanceToIdle");
                world.Parts.Cannon.SetTrigger("Shot");
            }
            yield return Wait.Seconds(3);
            world.FlyTo(world.Parts.OpeningView, 3);
        }
    }
}
