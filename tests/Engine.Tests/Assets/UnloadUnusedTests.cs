/*
 * Checks which built assets survive repeated calls of UnloadUnused. Each registered builder notes
 * its name in a list, so a second entry shows that an asset was dropped and built again.
 */
namespace Engine.Tests;

public sealed class UnloadUnusedTests : WorldTest
{
    [Fact]
    public void OnlyAssetsThatAreNeitherReferencedNorAskedForAreBuiltAgain()
    {
        var built = new List<string>();
        string[] names = ["Forgotten", "Referenced", "Popular"];
        foreach (string name in names) Assets.Register(name, _ => built.Add(name));
        Touch(names);
        var referenced = Assets.Load<SceneObject>("Referenced");
        // Popular is asked for after each pass and Referenced is held by a variable; only
        // Forgotten has neither to keep it.
        for (int pass = 0; pass < 6; pass++)
        {
            Assets.UnloadUnused();
            GC.Collect();
            Touch("Popular");
        }
        Touch(names);
        Assert.Equal([.. names, "Forgotten"], built);
        Assert.Same(referenced, Assets.Load<SceneObject>("Referenced"));
    }

    /// <summary>In a method of its own, so that no temporary of the test keeps an asset alive.</summary>
    static void Touch(params string[] names)
    {
        foreach (string name in names) Assets.Load<SceneObject>(name);
    }
}
