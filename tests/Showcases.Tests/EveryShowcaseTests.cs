using Engine;
using Engine.Interface;

namespace Showcases.Tests;

/// <summary>Every showcase plays for some seconds without a window. Any logged error fails it.</summary>
public sealed class EveryShowcaseTests : WorldTest
{
    static readonly Dictionary<string, Showcase> all =
        Showcase.AllIn(typeof(ObjectsShowcase).Assembly).ToDictionary(showcase => showcase.Name);

    public EveryShowcaseTests() => Log.IsStrict = true;

    public static TheoryData<string> Names => [.. all.Keys];

    public override void Dispose()
    {
        Log.IsStrict = false;
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays(string name)
    {
        all[name].Build();
        Play(seconds: 10);
        foreach (var canvas in World.Scenes.FindAll<Canvas>()) canvas.Refresh();
        Assert.NotEmpty(World.Scenes.Active.Roots);
    }
}
