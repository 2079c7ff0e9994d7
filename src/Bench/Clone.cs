/*
 * Times how long it takes to instantiate a tree of parts, each with a reference to its parent part
 * and a list of its own, so that a copy has to deal with both.
 */
using Engine;

namespace Bench;

/// <summary>Copying a template of 1,000 objects that refer to each other.</summary>
sealed class Clone : Benchmark
{
    const int Objects = 1000, Width = 10;

    sealed class Part : Component
    {
        [Authored] public float Speed = 1;
        [Authored] public Part? Above;
        [Authored] public List<Vector3> Places = [default, default, default];
    }

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        var template = Template.Make("root", root =>
        {
            var parts = new List<Part> { root.AddComponent<Part>() };
            for (int i = 1; i < Objects; i++)
            {
                // Gives each part up to ten children: parts 1 to 10 hang below part 0, 11 to 20
                // below part 1, and 999 below 998 / 10 = 99.
                var above = parts[(i - 1) / Width];
                parts.Add(new SceneObject("part", above.Transform).AddComponent<Part>(part => part.Above = above));
            }
        });
        SceneObject copy = null!;
        yield return new("clone", Median(100, () => copy = EngineObject.Instantiate(template), prepare: () =>
        {
            // The copy of the round before is removed in the untimed preparation, so copies don't
            // pile up.
            EngineObject.Destroy(copy);
            world.Advance(0);
        }), 1.1, "ms");
    }
}
