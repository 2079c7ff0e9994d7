using Engine;
using Gameplay;
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class DecorTests : StageTest
{
    sealed class Bell : ConstructionWorldThing
    {
        public int Rings;

        protected override void OnMakeAction() => Rings++;
    }

    [Fact]
    public void AWorldActionRunsOnceAfterItsDelay()
    {
        var bell = new SceneObject("bell").AddComponent<Bell>(thing =>
        {
            thing.ActionDelay = .5f;
            thing.LockPositionY = true;
        });
        bell.Transform.LocalPosition = Vector3.One;
        bell.MakeAction();
        Play(.3f);
        bell.MakeAction();
        Play(.3f);
        Assert.Equal(0, bell.Rings);
        Play(1);
        Assert.Equal((1, new Vector3(1, 0, 1)), (bell.Rings, bell.Transform.LocalPosition));
    }

    [Theory]
    [InlineData(true, "4")]
    [InlineData(false, "")]
    public void ArrowsShowWhereTheRoadEnds(bool hasRed, string expected)
    {
        Env.Instance.ABTestData.needRedCrossesOnBrokenPath = hasRed;
        var untouched = Load(Text.Replace("bolt 0,0 4,0", "plank 0,0 1,0"));
        var planks = Build("plank 0,0 1,0");
        var arrows = planks.ConvertAll(static plank => plank.GetComponentInChildren<RoadArrows>()!);
        Play();
        Assert.Equal(["", expected], untouched.GetComponentsInChildren<RoadArrows>().Select(Shown));
        Assert.Equal(["", expected], arrows.Select(Shown));
        arrows[1].MakeWaves(null);
        Assert.Equal(hasRed, Stage.WaveSource!.GetWavesResult(new(2, .5f, 0)) != default);
        Room.RoomState!.SetStateWalking();
        Play();
        Assert.Equal("", Shown(arrows[1]));

        static string Shown(RoadArrows a) =>
            string.Concat(new[] { a.Arrow1, a.Arrow2, a.Arrow3, a.Arrow4 }.Index()
                .Where(arrow => arrow.Item!.SceneObject.ActiveSelf).Select(arrow => arrow.Index + 1));
    }

    [Fact]
    public void MissingArrowsAndMaterialSetsAreReportedOnce()
    {
        var plank = Build("plank 0,0")[0];
        plank.GetComponentInChildren<RoadArrows>()!.Arrow2 = null;
        Play(.1f);
        var switcher = plank.GetComponentInChildren<MaterialsSwitcher>()!;
        switcher.SetSet(MaterialsSwitcher.SetID.Set3);
        switcher.SetSet(MaterialsSwitcher.SetID.Set3);
        Assert.Collection(TakeErrors(),
            error => Assert.Contains("ERROR:  Arrow2 is NULL; on ", error),
            error => Assert.Contains("Can not find set with ID: Set3", error));
    }

    [Fact]
    public void AWavePushesAndPasses()
    {
        var thing = new SceneObject("thing", Stage.Transform);
        var a = new SceneObject("a", thing.Transform).Transform;
        var b = new SceneObject("b", thing.Transform).Transform;
        a.LocalPosition = new(4, 0, 0);
        b.LocalPosition = new(3, 0, 0);
        thing.AddComponent<ConstructionBlockWaveListener>(listener =>
        {
            listener.listeningPointA = a;
            listener.listeningPointB = b;
        });
        Play();
        Stage.WaveSource!.CreateWave(new(0, 1, 0), 1);
        Play(.2f);
        Assert.True(thing.Transform.LocalPosition.X > .01f);
        Assert.InRange(thing.Transform.Right.X, .99f, .99999f);
        Play(2);
        Assert.Equal(default, thing.Transform.LocalPosition);
        Assert.Equal(default, Stage.WaveSource.GetWavesResult(default));
    }
}
