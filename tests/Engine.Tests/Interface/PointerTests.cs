using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class PointerTests : InterfaceTest
{
    readonly List<string> heard = [];

    /// <summary>Records the events that it receives.</summary>
    sealed class Listener : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, ISelect, IDeselect
    {
        public List<string> Heard = null!;

        public void OnPointerEnter(PointerEvent e) => Heard.Add($"{Name} enter");
        public void OnPointerExit(PointerEvent e) => Heard.Add($"{Name} exit");
        public void OnPointerDown(PointerEvent e) => Heard.Add($"{Name} down");
        public void OnPointerUp(PointerEvent e) => Heard.Add($"{Name} up");
        public void OnPointerClick(PointerEvent e) => Heard.Add($"{Name} click");
        public void OnSelect(PointerEvent e) => Heard.Add($"{Name} select");
        public void OnDeselect(PointerEvent e) => Heard.Add($"{Name} deselect");
    }

    sealed class Dragger : Component, IBeginDrag, IDrag, IEndDrag
    {
        public List<string> Heard = null!;

        public void OnBeginDrag(PointerEvent e) => Heard.Add($"{Name} begin");
        public void OnDrag(PointerEvent e) => Heard.Add($"{Name} drag {e.Delta.X}");
        public void OnEndDrag(PointerEvent e) => Heard.Add($"{Name} end");
    }

    RectTransform Listening(string name, float x, float y, Transform? parent = null)
    {
        var rect = Element(name, x, y, 100, 100, parent);
        rect.AddComponent<Listener>(listener => listener.Heard = heard);
        return rect;
    }

    void Expect(params string[] events)
    {
        Assert.Equal(events, heard);
        heard.Clear();
    }

    [Fact]
    public void EachEventGoesToTheRightElement()
    {
        Listening("A", 100, 100);
        Listening("B", 300, 100);
        Touch(100, 100, false);
        Expect("A enter");
        Touch(100, 100);
        Expect("A select", "A down");
        Touch(300, 100);
        Expect("A exit", "B enter");
        Touch(300, 100, false);
        Expect("A up");
        Tap(300, 100);
        Expect("A deselect", "B select", "B down", "B up", "B click");
    }

    [Fact]
    public void AClickShorterThanAFrameCounts()
    {
        Listening("A", 100, 100);
        Pointers.Report(0, new(100, 100), true);
        Pointers.Report(0, new(100, 100), false);
        Play();
        Expect("A enter", "A select", "A down", "A up", "A click");
        Assert.True(Pointers.Primary is { IsPressed: true, IsReleased: true, IsHeld: false });
    }

    [Fact]
    public void APressedElementIsClickedIfItMovesButNotIfItIsCoveredHiddenOrDestroyed()
    {
        var moved = Listening("Moved", 100, 100);
        Touch(145, 100);
        moved.LocalScale = new(.8f);
        Touch(145, 100, false);
        Assert.Contains("Moved click", heard);

        var covered = Listening("Covered", 300, 100);
        Touch(300, 100);
        var cover = Element("Cover", 300, 100, 200, 200);
        Touch(300, 100, false);
        Assert.Contains("Covered up", heard);
        Assert.DoesNotContain("Covered click", heard);
        cover.SceneObject.SetActive(false);
        heard.Clear();

        Touch(300, 100);
        covered.SceneObject.SetActive(false);
        Touch(300, 100, false);
        Touch(100, 100);
        EngineObject.Destroy(moved.SceneObject);
        Play();
        Touch(100, 100, false);
        Assert.DoesNotContain(heard, entry => entry.EndsWith("up") || entry.EndsWith("click"));
    }

    [Fact]
    public void AListTakesThePressFromItsButtonWhenItIsDragged()
    {
        var list = Element("List", 300, 300, 400, 400);
        list.AddComponent<Dragger>(dragger => dragger.Heard = heard);
        Listening("Button", 200, 200, list);
        Touch(300, 300);
        Touch(304, 300);
        heard.Clear();
        Touch(320, 300);
        Expect("Button up", "List begin", "List drag 16");
        Touch(900, 300);
        Touch(900, 300, false);
        Assert.Equal("List end", heard[^1]);
        Assert.DoesNotContain("Button click", heard);
    }

    [Fact]
    public void InASlowFrameADragEndsWhereItWasReleased()
    {
        Element("List", 300, 300, 400, 400).AddComponent<Dragger>(dragger => dragger.Heard = heard);
        Touch(200, 300);
        Touch(300, 300);
        heard.Clear();
        Pointers.Report(0, new(400, 300), false);
        Pointers.Report(0, new(250, 300), false);
        Pointers.Report(0, new(250, 300), true);
        Play();
        Expect("List drag 100", "List end");
        Assert.Equal((400, false), (Pointers.Primary.Position.X, Pointers.Primary.IsHeld));
        Play();
        Assert.Equal((250, true), (Pointers.Primary.Position.X, Pointers.Primary.IsHeld));
    }

    [Fact]
    public void TwoPointersPressTwoElements()
    {
        Listening("A", 100, 100);
        Listening("B", 300, 100);
        Touch(100, 100, id: 0);
        Touch(300, 100, id: 1);
        Assert.Equal(2, Pointers.HeldCount);
        heard.Clear();
        Touch(100, 100, false, id: 0);
        Expect("A up", "A click");
        Touch(300, 100, false, id: 1);
        Expect("B up", "B click");
    }

    [Fact]
    public void TheWorldGetsTheInputThatTheUiDoesNotTake()
    {
        var button = Listening("A", 100, 100);
        Touch(100, 100);
        Assert.True(Pointers.Primary.IsCaptured);
        Touch(500, 500);
        Assert.True(Pointers.Primary.IsCaptured);     // a press that began on the interface stays there
        Touch(500, 500, false);
        Touch(500, 500);
        Assert.False(Pointers.Primary.IsCaptured);
        Touch(500, 500, false);

        button.AddComponent<CanvasGroup>(group => group.BlocksTouches = false);
        Touch(100, 100);
        Assert.False(Pointers.Primary.IsCaptured);
    }

    [Fact]
    public void TheEventSystemCanBeDisabled()
    {
        Listening("A", 100, 100);
        Touch(100, 100);
        heard.Clear();
        EventSystem.Enabled = false;
        Expect("A up", "A exit");
        Touch(100, 100, false);
        Tap(100, 100);
        Expect();
        EventSystem.Enabled = true;
        Tap(100, 100);
        Assert.Contains("A click", heard);
    }

    [Fact]
    public void APressDoesNotCountForWhatHasJustTakenThePlaceOfSomethingElse()
    {
        Listening("Below", 100, 100);
        Listening("Beside", 300, 100);
        var window = Canvas.Make("Window", 5);
        var button = Element("Close", 100, 100, 100, 100, window.Transform).AddComponent<Button>();
        button.Clicked += () => window.SceneObject.SetActive(false);

        Tap(100, 100);
        Play(.2f);
        Tap(105, 100);
        Assert.DoesNotContain("Below down", heard);
        Tap(300, 100);                                          // elsewhere the player knows what he does
        Assert.Contains("Beside click", heard);
        Tap(100, 100);
        Tap(100, 100);
        Assert.Equal(2, heard.Count(entry => entry == "Below click"));

        Play(1);
        window.SceneObject.SetActive(true);                     // it opens by itself
        Play(.4f);
        Tap(100, 100);
        Assert.True(window.IsActive);
        Play(.1f);
        Tap(100, 100);
        Assert.False(window.IsActive);

        Play(1);
        window.SceneObject.SetActive(true);
        Pointers.Report(0, new(100, 100), isDown: true);        // while a slow frame still draws it
        World.Current.Advance(.5f);
        Touch(100, 100, isDown: false);
        Assert.True(window.IsActive);
        Play(.5f);
        Tap(100, 100);
        Assert.False(window.IsActive);
    }

    [Fact]
    public void WhoKeepsClickingTakesAButtonThatFadesInOnlyOnceItWasSeen()
    {
        const float fade = .2f, seen = .5f;
        int clicks = 0;
        var panel = Element("Panel", 100, 100, 200, 200).AddComponent<CanvasGroup>();
        Element("Buy", 100, 100, 100, 100, panel.Transform).AddComponent<Button>().Clicked += () => clicks++;
        panel.Alpha = 0;
        Tap(100, 100);
        panel.FadeTo(1, fade);
        double start = Time.Real;
        while (clicks == 0) Tap(100, 100);
        Assert.InRange(Time.Real - start, fade / 2 + seen, fade / 2 + seen + .1);

        panel.Alpha = 0;
        Play();
        panel.Alpha = .2f;
        Touch(300, 300, isDown: false);
        Tap(100, 100);                                          // who moves there has seen it
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void AButtonThatPulsesTakesEachClickAtItsRim()
    {
        int clicks = 0;
        var button = Element("Call to Action", 360, 100, 420, 100);
        button.AddComponent<Button>().Clicked += () => clicks++;
        Touch(152, 100, isDown: false);
        for (int i = 1; i <= 3; i++)
        {
            button.LocalScale = new(.96f);
            Play(.3f);
            button.LocalScale = Vector3.One;
            Tap(152, 100);
            Assert.Equal(i, clicks);
        }
    }

    [Fact]
    public void TheHigherCanvasComesFirstAndAMaskHidesWhatIsOutsideIt()
    {
        Listening("Below", 100, 100);
        var over = Canvas.Make("Over", 5);
        var mask = Element("Mask", 100, 100, 40, 40, over.Transform, hasImage: false);
        mask.AddComponent<RectMask>();
        Listening("Above", 20, 20, mask);
        Tap(100, 100);
        Assert.Contains("Above click", heard);
        Tap(130, 100);
        Assert.Contains("Below click", heard);
    }
}
