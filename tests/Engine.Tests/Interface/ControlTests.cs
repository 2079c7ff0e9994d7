using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class ControlTests : InterfaceTest
{
    [Fact]
    public void ButtonsClickUnlessTheyOrAParentGroupAreDisabled()
    {
        int clicks = 0;
        var group = Element("Group", 300, 300, 400, 400).AddComponent<CanvasGroup>();
        var button = Element("Button", 100, 100, 100, 100, group.Transform).AddComponent<Button>();
        button.Clicked += () => clicks++;
        Tap(200, 200);
        Assert.Equal(1, clicks);
        group.Interactable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        Tap(200, 200);
        group.Interactable = true;
        button.Interactable = false;
        Tap(200, 200);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AToggleRaisesItsEventAfterTheRestOfItsGroupIsOff()
    {
        var group = Canvas.AddComponent<ToggleGroup>();
        Toggle[] toggles = [.. Enumerable.Range(0, 3).Select(i =>
            Element($"{i}", 100 + i * 100, 100, 80, 80).AddComponent<Toggle>(toggle => toggle.Group = group))];
        toggles[2].SceneObject.SetActive(false);
        toggles[2].IsOn = true;
        bool othersWereOff = false;
        toggles[0].Changed += on => othersWereOff = on && !toggles[2].IsOn;
        Tap(100, 100);
        Assert.True(othersWereOff);
        Tap(100, 100);
        Assert.True(toggles[0].IsOn);       // one stays on
        group.AllowsNone = true;
        Tap(100, 100);
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void ASliderFollowsTheFingerClampsAndReportsWhatCodeSets()
    {
        var heard = new List<float>();
        var slider = Element("Slider", 300, 100, 200, 40).AddComponent<Slider>();
        slider.SetRange(10, 20);
        slider.WholeNumbers = true;
        slider.Changed += heard.Add;
        Touch(250, 100);
        Touch(322, 140);
        Touch(900, 100);
        Touch(900, 100, false);
        slider.Value = -5;
        Assert.Equal([12, 16, 20, 10], heard);
    }

    [Fact]
    public void TypingFillsAFieldUntilEnterOrEscape()
    {
        var ended = new List<string>();
        var field = Element("Field", 100, 100, 100, 50).AddComponent<InputField>(made => made.Kind = InputKind.Integer);
        field.Ended += ended.Add;
        Tap(100, 100);
        Type("-1x2");
        Press(Key.Left);
        Type("5");
        Press(Key.Enter);
        Assert.Equal("-152", field.Text);
        Tap(100, 100);
        Press(Key.End);
        Press(Key.Backspace);
        Keys.ReportRepeat(Key.Backspace);
        Play();
        Assert.Equal(2, field.Text.Length);
        Press(Key.Escape);
        Tap(600, 600);
        Assert.Equal("-152", field.Text);
        Assert.Equal(["-152", "-152"], ended);

        field.Kind = InputKind.Number;
        Tap(100, 100);
        Type("x");
        Assert.Equal("-152", field.Text);
        Type("-0,5");
        Assert.Equal("-0.5", field.Text);

        void Type(string letters)
        {
            foreach (char letter in letters) Keys.ReportTyped(letter);
            Play();
        }

        void Press(Key key)
        {
            Keys.Report(key, true);
            Keys.Report(key, false);
            Play();
        }
    }

    [Fact]
    public void ADropdownOpensOnTopAndKeepsAnEmptySelection()
    {
        var dropdown = Element("Dropdown", 300, 600, 200, 50).AddComponent<Dropdown>();
        var list = Element("List", 0, 0, 200, 10, dropdown.Transform);
        list.AddComponent<VerticalLayoutGroup>(group => group.FitsHeight = true);
        var row = Element("Row", 0, 0, 200, 50, list).AddComponent<Button>();
        row.AddComponent<Label>();
        list.SceneObject.SetActive(false);
        dropdown.List = list;
        dropdown.Row = row;
        dropdown.Options = ["one", "two", "three"];
        Assert.Equal(-1, dropdown.Value);
        Tap(300, 600);
        Assert.True(dropdown.IsOpen);
        Tap(300, 575 - 6 - 75);
        Assert.Equal((1, false), (dropdown.Value, dropdown.IsOpen));
        Tap(300, 600);
        Tap(30, 30);
        Assert.Equal((1, false), (dropdown.Value, dropdown.IsOpen));
    }

    [Fact]
    public void APickerGivesBackTheColourThatCodeSetAndMixesNewOnes()
    {
        Slider[] sliders = [.. Enumerable.Range(0, 4).Select(i => Element("Slider", 100, 100 + i * 50, 100, 40).AddComponent<Slider>())];
        var picker = Element("Picker", 0, 0, 10, 10).AddComponent<ColorPicker>(made =>
        {
            made.Hue = sliders[0];
            made.Saturation = sliders[1];
            made.Brightness = sliders[2];
            made.Opacity = sliders[3];
        });
        var odd = new Color(.123456f, .7f, .3f, .5f);
        picker.Color = odd;
        Assert.Equal(odd, picker.Color);
        sliders[3].Value = 1;
        Assert.True(Vector4.Distance(odd.WithAlpha(1), picker.Color) < 1e-4f);
        sliders[0].Value = 2 / 3f;
        sliders[1].Value = 1;
        sliders[2].Value = 1;
        Assert.True(Vector4.Distance(Color.Blue, picker.Color) < 1e-4f);
    }

    [Fact]
    public void SystemPopupsQueueAndCanBeScripted()
    {
        var answers = new List<int>();
        var first = SystemPopup.Show("First", "Text", ["ACCEPT", null, "Terms"], answers.Add);
        SystemPopup.Show("Withdrawn", "Text", ["OK"], answers.Add).Close();
        var second = SystemPopup.Show("Second", "Text", ["OK"], answers.Add, isCancelable: true);
        first.Cancel();
        first.Press(SystemPopup.Negative);
        Assert.Equal(first, SystemPopup.Current);
        first.Press(SystemPopup.Neutral);
        Assert.Equal(second, SystemPopup.Current);
        second.Cancel();
        SystemPopup.Script = popup => popup.Title == "Third" ? SystemPopup.Positive : null;
        SystemPopup.Show("Third", "", ["Yes"], answers.Add);
        Play();
        Assert.Equal([SystemPopup.Neutral, SystemPopup.Dismissed, SystemPopup.Positive], answers);
    }
}
