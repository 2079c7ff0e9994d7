using Engine;
using Faces;

namespace Game.Tests.Level.Actors;

public sealed class FaceTests : GameTest
{
    static readonly FaceFrame first = new(null, null, .2f), second = new(null, null, .3f);

    [Theory]
    [InlineData(0, true)]
    [InlineData(.2f, true)]
    [InlineData(.21f, false)]
    [InlineData(.49f, false)]
    [InlineData(.55f, true)]
    public void FramesLoop(float time, bool isFirst) =>
        Assert.Same(isFirst ? first : second, new FaceState(first, second).GetFrameForTime(time));

    [Fact]
    public void AFaceWithoutLengthShowsItsFirstFrame()
    {
        var short1 = first with { Duration = 0 };
        Assert.Same(short1, new FaceState(short1, second with { Duration = 0 }).GetFrameForTime(1));
    }

    [Fact]
    public void SettingTheCurrentFaceChangesNothing()
    {
        var face = new SceneObject("Face").AddComponent<FaceController>();
        var state = new FaceState(first);
        Assert.True(face.SetState(state));
        Play();
        Assert.False(face.SetState(state));
        Assert.Same(state, face.CurrentFace);
    }

    [Theory]
    [InlineData("Calm Smile")]
    [InlineData("Calm Grin 1")]
    [InlineData("")]
    public void AMalformedFaceIsReportedWithItsLine(string text)
    {
        var error = Assert.Throws<ContentException>(() =>
            ContentJson.Read<PrincessFaces>($$"""{ "Idle": "acting 1", "Kiss": "{{text}}" }""", "faces"));
        Assert.StartsWith("faces(1): ", error.Message);
    }
}
