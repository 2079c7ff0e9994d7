namespace Engine.Tests.Objects;

public sealed class PoseInterpolatorTests : WorldTest
{
    sealed class Runner : Component
    {
        protected override void OnPhysicsStep() => Transform.LocalPosition += Vector3.UnitX;
    }

    [Fact]
    public void PosesAreInterpolatedBetweenPhysicsSteps()
    {
        var runner = new SceneObject("runner");
        runner.AddComponent<Runner>();
        var rider = new SceneObject("rider", runner.Transform).Transform;
        rider.LocalPosition = Vector3.UnitY;

        World.Advance(1 / 60f);
        World.Advance(1 / 120f);
        Assert.Equal(1, runner.Transform.Position.X);
        Assert.Equal(.5f, runner.Transform.RenderMatrix.Translation.X, .01f);
        Assert.Equal(.5f, rider.RenderMatrix.Translation.X, .01f);
        Assert.Equal(1, rider.RenderMatrix.Translation.Y);

        runner.Transform.Position = new(9, 0, 0);
        Assert.Equal(9, rider.RenderMatrix.Translation.X);
    }

    sealed class Maker : Component
    {
        public SceneObject? Made;

        protected override void OnPhysicsStep()
        {
            if (Made is null) (Made = new SceneObject("made")).Transform.Position = new(5, 0, 0);
        }
    }

    [Fact]
    public void AnObjectCreatedInAStepIsNotInterpolatedFromTheOrigin()
    {
        var maker = new SceneObject("maker").AddComponent<Maker>();
        World.Advance(1.5f / 60);
        Assert.Equal(5, maker.Made!.Transform.RenderMatrix.Translation.X);
    }
}
