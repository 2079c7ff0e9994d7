using System.Collections;

namespace Engine.Tests;

public sealed class RoutineTests : WorldTest
{
    readonly List<string> steps = [];

    sealed class Host : Component
    {
        public IEnumerator? Steps;

        protected override void OnFrame()
        {
            if (Steps is { } steps) StartRoutine(steps);
            Steps = null;
        }
    }

    string TakeSteps()
    {
        string all = string.Join(" ", steps);
        steps.Clear();
        return all;
    }

    [Fact]
    public void OneStepAFrame()
    {
        var host = new SceneObject("host").AddComponent<Host>(it => it.Steps = Outer());
        string[] frames = ["1", "2 inner", "", "3 end", "4"];
        foreach (string expected in frames)
        {
            Play();
            Assert.Equal(expected, TakeSteps());
        }
        Play();
        Assert.Equal("", TakeSteps());

        IEnumerator Outer()
        {
            steps.Add("1");
            yield return null;
            steps.Add("2");
            yield return Inner();
            steps.Add("3");
            yield return Wait.FrameEnd;
            steps.Add("end");
            yield return null;
            steps.Add("4");
        }

        IEnumerator Inner()
        {
            steps.Add("inner");
            yield return Wait.Seconds(1.5f / 60);
        }
    }

    [Fact]
    public void ARoutineStopsWithItsOwnerOnAnExceptionOrByItself()
    {
        var host = new SceneObject("host").AddComponent<Host>();
        var sleeper = host.StartRoutine(Endless("a"));
        host.SceneObject.SetActive(false);
        host.SceneObject.SetActive(true);
        Assert.False(sleeper.IsRunning);

        host.StartRoutine(Quitter());
        host.StartRoutine(Faulty());
        host.StartRoutine(Endless("b"));
        TakeSteps();
        Play();
        Assert.Contains("by design", Assert.Single(TakeErrors()));
        Assert.Equal("", TakeSteps());

        IEnumerator Endless(string name)
        {
            while (true)
            {
                steps.Add(name);
                yield return null;
            }
        }

        IEnumerator Quitter()
        {
            yield return null;
            host.StopRoutines();
            yield return Endless("never");
        }

        IEnumerator Faulty()
        {
            throw new InvalidOperationException("by design");
#pragma warning disable CS0162 // Without it, this would be no routine.
            yield break;
        }
    }
}
