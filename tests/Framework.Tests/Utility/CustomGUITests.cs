/*
 * Drives CustomGUI with simulated pointer input and checks when its overlay appears and that it
 * holds back clicks meant for the game; the constructor sets the development options before it
 * creates the component.
 */
using Engine;
using Engine.Interface;

namespace Framework.Tests.Utility;

public sealed class CustomGUITests : WorldTest
{
    readonly CustomGUI gui;

    public CustomGUITests()
    {
        Engine.Hosting.LaunchOptions.Current = Engine.Hosting.LaunchOptions.Parse(["--dev"]);
        gui = new SceneObject("Debug").AddComponent<CustomGUI>(made => made.clicksRectMaxRelativePosition = new(.1f));
    }

    /// <summary>
    /// The first row has too few clicks, the third pauses too long between them, and the last
    /// clicks outside the corner area.
    /// </summary>
    [Theory]
    [InlineData(10, 4, .1f, false)]
    [InlineData(10, 6, .1f, true)]
    [InlineData(10, 6, .6f, false)]
    [InlineData(300, 6, .1f, false)]
    public void FiveQuickClicksInTheAreaToggleTheOverlay(float position, int clicks, float pause, bool isShown)
    {
        for (int i = 0; i < clicks; i++) Click(new(position), pause);
        Assert.Equal(isShown, CustomGUI.IsShown);
    }

    [Fact]
    public void TheShownOverlayIsDrawnEachFrameAndKeepsPressesFromTheGame()
    {
        int passes = 0;
        int presses = 0;
        CustomGUI.OnDebugGUI += () => passes++;
        gui.shouldStopTouches = true;
        var panel = RectTransform.Make("Button", Canvas.Make("Game").Transform).Fill();
        panel.AddComponent<Image>();
        panel.AddComponent<Button>().Clicked += () => presses++;

        Pointers.ReportSecondaryPress();
        Play(.1f);
        // At 60 frames a second, .1 seconds give six frames with one pass each. The click below
        // adds the seventh, and after the second secondary press hides the overlay the count stays
        // at 7.
        Assert.Equal(6, passes);
        Click(new(300));
        Assert.False(Pointers.Primary.IsPressed);
        Assert.Equal(0, presses);

        Pointers.ReportSecondaryPress();
        Play(1);
        Click(new(300));
        Assert.Equal((7, 1), (passes, presses));
    }

    void Click(Vector2 position, float pause = 1 / 60f)
    {
        Pointers.Report(0, position, isDown: true);
        Pointers.Report(0, position, isDown: false);
        Play(pause);
    }
}
