/*
 * Runs an Animator on a small robot whose clips and state machine are read from the two texts
 * below. The constructor builds the scene anew for each test; a test then sets triggers, numbers
 * or flags, lets time pass with Play or Advance, and checks the current state and the pose of the
 * arm. The list heard is shared by the event handler, Receiver and Witness, so it shows the order
 * in which events, method calls and state changes happen.
 */
using Engine.Animation;
using Engine.Interface;

namespace Engine.Tests;

public sealed class AnimatorTests : WorldTest
{
    /// <summary>
    /// Lift moves evenly over one second, so half a second gives 45 degrees and a height of .5.
    /// "Up" is only an event, while "Call(now)" also calls a method of that name on a component,
    /// with "now" as its text.
    /// </summary>
    const string Clips = """
        clip Rest loop 1
        0 | Arm 0 0 0
        clip Lift 1
        0 | Arm 0 0 0
        1 even | Arm 0 0 90 | Arm.at 0 1 0
        @.5 Up
        @1 Call(now)
        clip Hide .5
        0 | Arm.active 0
        """;

    /// <summary>
    /// Most transitions have "fade 0", so that the pose can be compared with exact numbers right
    /// after a change of state.
    /// </summary>
    const string States = """
        state Rest tag Idle
        state Lift with Witness
        state Hide
        any > Rest on Rest
        any > Lift on Lift if Strength > 2 fade 0
        Lift > Rest end fade 0
        any > Hide if Hidden fade 0
        Hide > Rest if not Hidden fade 0
        """;

    readonly List<string> heard = [];
    readonly Animator animator;
    readonly Transform arm;

    public AnimatorTests()
    {
        var root = new SceneObject("Robot");
        arm = new SceneObject("Arm", root.Transform).Transform;
        root.AddComponent<Receiver>().Heard = heard;
        var set = new ClipSet(ClipReader.Read(Clips, "test.clips"));
        animator = root.AddComponent<Animator>(one => one.Controller = ControllerReader.Read(States, "test.animator", "Robot", set));
        animator.EventFired += e => heard.Add(e.Name);
    }

    sealed class Receiver : Component
    {
        public List<string> Heard = [];

        /// <summary>
        /// Private and without a caller here: the animator finds it by the name in the clip.
        /// </summary>
        void Call(string text) => Heard.Add($"called {text}");
    }

    sealed class Witness : StateBehaviour
    {
        protected override void OnEnter() => Animator.GetComponent<Receiver>()!.Heard.Add("enter");
        protected override void OnLeave() => Animator.GetComponent<Receiver>()!.Heard.Add("leave");
    }

    void Lift()
    {
        // The transition wants more than 2, so the number is set before the trigger.
        animator.SetNumber("Strength", 3);
        animator.SetTrigger("Lift");
    }

    [Fact]
    public void ATriggerWaitsForItsConditionAndIsUsedUp()
    {
        // Strength is still 0, so the trigger alone must not leave Rest.
        animator.SetTrigger("Lift");
        Play();
        Assert.Equal(("Rest", true), (animator.State!.Name, animator.State.Has("Idle")));
        Lift();
        Play(.5f);
        Assert.Equal((45f, .5f), (MathF.Round(arm.LocalAngles.Z), MathF.Round(arm.LocalPosition.Y, 1)));
        // Lift ends within this second and goes back to Rest. A trigger that was not used up would
        // raise the arm again.
        Play(1);
        Assert.Equal(("Rest", 0f), (animator.State.Name, MathF.Round(arm.LocalAngles.Z)));
        Assert.Equal(["enter", "Up", "Call", "called now", "leave"], heard);
        Assert.NotNull(animator.GetBehaviour<Witness>());
    }

    [Fact]
    public void ATriggerToTheCurrentStateIsConsumedWithoutEffect()
    {
        Play();
        // The transition to Rest stands before the one to Lift and starts from any state. If this
        // trigger stayed set, it would pull the animator back to Rest as soon as Lift began.
        animator.SetTrigger("Rest");
        Play();
        Lift();
        Play();
        Assert.Equal("Lift", animator.State!.Name);
        Assert.Equal(["Rest", "Lift"], animator.Triggers);
    }

    [Fact]
    public void FlagsActAtOnceWhenAskedTo()
    {
        animator.SetFlag("Hidden", true);
        // A step of zero seconds still evaluates the transitions and applies the pose. Rest has no
        // key for the arm's activity, so leaving Hide must restore the value from the rest pose.
        animator.Advance(0);
        Assert.False(arm.SceneObject.ActiveSelf);
        animator.SetFlag("Hidden", false);
        animator.Advance(0);
        Assert.True(arm.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(true, "Lift")]
    [InlineData(false, "Rest")]
    public void StateSurvivesInactivityOnlyIfAsked(bool keeps, string state)
    {
        animator.KeepsState = keeps;
        Lift();
        Play(.2f);
        animator.SceneObject.SetActive(false);
        Play(2);
        animator.SceneObject.SetActive(true);
        Assert.Equal(state, animator.State!.Name);
        Play(.2f);
        // Time stands still while the object is inactive: .2 and .2 seconds of Lift make .4 of 90
        // degrees, which is 36.
        Assert.Equal(keeps ? 36 : 0, arm.LocalAngles.Z, 0);
    }

    [Fact]
    public void ControllersAreSwappedAndCopiesMoveTheirOwnObjects()
    {
        // This controller has Lift alone and no way out of it, so the copy stays at 90 degrees
        // while the first robot's arm rests.
        var other = ControllerReader.Read("state Lift", "other.animator", "Other", new ClipSet(ClipReader.Read(Clips, "test.clips")));
        Play();
        var copy = EngineObject.Instantiate(animator);
        copy.Controller = other;
        Play(1);
        Assert.Equal((90f, 0f), (MathF.Round(copy.Transform.Children[0].LocalAngles.Z), MathF.Round(arm.LocalAngles.Z)));
        // The swap also has to undo the pose left by the old controller, as Hide does not touch
        // the angle that is expected to be 0.
        copy.Controller = animator.Controller;
        copy.SetFlag("Hidden", true);
        Play(.3f);
        Assert.Equal((false, 0f), (copy.Transform.Children[0].SceneObject.ActiveSelf, copy.Transform.Children[0].LocalAngles.Z));
    }

    [Fact]
    public void ClipsMoveInterfaceElements()
    {
        var panel = RectTransform.Make("Panel").SceneObject;
        var star = RectTransform.Make("Star", panel.Transform);
        star.AnchoredPosition = new(5, 5);
        var image = star.AddComponent<Image>(one => one.Color = new(1, .5f, 0));
        var set = new ClipSet(ClipReader.Read("clip Show 1\n0 | Star.at 10 | Star.alpha .5 | Star.color 1 .5 1 | Star.scale 2",
            "test.clips"));
        panel.AddComponent<Animator>(one => one.Controller = ControllerReader.Read("each", "x", "x", set));
        Play();
        // Keys act relative to the rest pose: the position is added, 5 + 10 = 15, and the colour
        // multiplied, .5 * .5 = .25 for green. Alpha comes from its own channel, and a single
        // scale number counts for all axes.
        Assert.Equal((new Vector2(15, 5), new Color(1, .25f, 0, .5f), 2), (star.AnchoredPosition, image.Color, star.LocalScale.Y));
    }

    /// <summary>
    /// States must be declared above the transitions that use them, and a transition without any
    /// cause is refused.
    /// </summary>
    [Theory]
    [InlineData("state Run", "there is no clip \"Run\"")]
    [InlineData("state Rest\nRest > Run on Go", "there is no state \"Run\" above")]
    [InlineData("state Rest\nany > Rest", "a transition needs \"on\", \"if\" or \"end\"")]
    public void AnErrorInAControllerIsNamed(string text, string problem)
    {
        var set = new ClipSet(ClipReader.Read(Clips, "test.clips"));
        Assert.EndsWith(problem, Assert.Throws<ContentException>(() => ControllerReader.Read(text, "x.animator", "x", set)).Message);
    }
}
