namespace Engine.Tests;

public sealed class ClockTests : WorldTest
{
    sealed class Counter : Component
    {
        public int Steps, Frames;

        protected override void OnPhysicsStep() => Steps++;
        protected override void OnFrame() => Frames++;
    }

    [Theory]
    [InlineData(30, 1)]
    [InlineData(60, 1)]
    [InlineData(144, 1)]
    [InlineData(60, 2.5f)]
    [InlineData(144, 1.5f)]
    [InlineData(60, 0)]
    public void StepsFollowGameTimeAtAnyFrameRate(int framesPerSecond, float scale)
    {
        var counter = new SceneObject("counter").AddComponent<Counter>();
        Time.Scale = scale;
        const int seconds = 60;
        World.Run(seconds, framesPerSecond);
        Assert.Equal(seconds * framesPerSecond, counter.Frames);
        Assert.Equal(seconds * 60 * scale, counter.Steps, 1f);
        Assert.Equal(seconds * scale, Time.Game, .001);
        Assert.Equal(seconds, Time.Real, .001);
    }

    [Fact]
    public void ALongFrameIsClampedExceptInRealTime()
    {
        var counter = new SceneObject("counter").AddComponent<Counter>();
        Time.UtcNow = new(2026, 12, 31, 23, 59, 58, DateTimeKind.Utc);
        World.Advance(3);
        Assert.Equal((.1f, 6), (Time.Delta, counter.Steps));
        Assert.Equal(3, Time.Real);
        Assert.Equal(new(2027, 1, 1, 0, 0, 1), Time.UtcNow);
    }

    [Fact]
    public void AShareOfAFrameIsTheSameAtAnyRate()
    {
        float slow = 1, fast = 1;
        for (int i = 0; i < 30; i++) slow -= slow * Time.LerpFactor(.1f, 1 / 30f);
        for (int i = 0; i < 144; i++) fast -= fast * Time.LerpFactor(.1f, 1 / 144f);
        Assert.Equal(MathF.Pow(.9f, 60), slow, 1e-5f);
        Assert.Equal(slow, fast, 1e-5f);
    }
}
