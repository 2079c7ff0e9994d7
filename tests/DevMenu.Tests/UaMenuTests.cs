/*
 * Drives the developer menu as a user would, through reported keys, touches, clicks, typed text
 * and drags, and lets frames pass with Play so that the input takes effect. Most tests add a
 * widget model to Menu, fetch its view with ViewOf and compare Calls, filled by Record, with an
 * expected list, so a surplus callback fails a test just as a missing one does. The saving tests
 * work on DataFile and use ReplaceMenu to begin again with a menu that knows only what was stored.
 */
using DevMenu.Controls;
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Modules.AbTest;
using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;
using Newtonsoft.Json.Linq;
using UaMenu.V2;

namespace DevMenu.Tests;

public sealed class UaMenuTests : MenuTest
{
    [Fact]
    public void F1AndExactlyFourFingersOpenTheMenu()
    {
        DevContent.OnActiveStateChanged += Record;
        Assert.False(Menu.IsShown);
        // Four comes last because the menu it opens has to stay open for the F1 step below, which
        // closes it again.
        foreach (int fingers in (int[])[3, 5, 4])
        {
            Touch(fingers, isDown: true);
            Play();
            Assert.Equal(fingers == 4, Menu.IsShown);
            Touch(fingers, isDown: false);
        }
        Keys.Report(Key.F1, true);
        Play();
        // A key that is held down must not toggle again, or Calls would gain a third entry.
        Keys.ReportRepeat(Key.F1);
        Play();
        Assert.Equal([true, false], Calls);
    }

    [Fact]
    public void CallbacksFireOnceForEachNewValueOfAShownWidget()
    {
        // The callback is already set when Value becomes 2, yet Calls holds no 2: a value given
        // before the widget is added is not reported. Afterwards the repeated 2 is silent, 3 is
        // reported, and 99 is limited to Max and reported as 10.
        var slider = new SliderModel { onChange = Record, Max = 10, Value = 2 };
        Menu.AddWidget(slider, tabIndex: 7);
        slider.Value = 2;
        slider.Value = 3;
        slider.Value = 99;
        Assert.Equal([3f, 10f], Calls);
        Assert.Equal("widget_1", slider.id);
    }

    [Fact]
    public void ChoosersWrapAndKeepTheirSelection()
    {
        // Three kinds of chooser run side by side. The switch starts at "a", so left wraps round
        // to "c" and right wraps back to "a". The other two start at index 1 and must hold that
        // index when their options are replaced.
        var radio = Menu.AddWidget(new RadioModel { Options = ["a", "b", "c", "d"], Value = 1, onChange = Record })!;
        var chooser = Menu.AddWidget(new SwitchModel { Options = ["a", "b", "c"], onValueChange = Record });
        var list = Menu.AddWidget(new DropdownModel { Options = ["a", "b"], Value = 1, onIndexChange = Record })!;
        Menu.SetActive(true);
        Click(ViewOf<SwitchView>(chooser).leftButton);
        Click(ViewOf<SwitchView>(chooser).rightButton);
        // The selection is kept by index, not by text: "b" at index 1 becomes "y", and the radio
        // still has index 1 after shrinking from four options to two. Neither replacement may
        // reach Calls.
        list.Options = ["x", "y", "z"];
        radio.Options = ["a", "b"];
        Play();
        var toggles = radio.widgetInstance!.GetComponentsInChildren<Toggle>();
        Assert.Equal([false, true], toggles.Select(toggle => toggle.IsOn));
        Click(toggles[0]);
        Assert.Equal("y", ViewOf<DropdownView>(list).dropdown.Caption!.Text);
        Assert.Equal(["c", "a", 0], Calls);
    }

    [Fact]
    public void ADropdownKeepsASelectionThroughAnyOptions()
    {
        var list = Menu.AddWidget(new DropdownModel { onIndexChange = Record })!;
        var control = ViewOf<DropdownView>(list).dropdown;
        // A dropdown without options takes index 0 once it gets some, and this does not count as a
        // change.
        list.Options = ["a", "b", "c"];
        Assert.Equal("a", control.Caption!.Text);
        control.Value = 2;
        // Index 2 does not exist among two options, so the selection moves to the last one, 1. The
        // value really changes here, which is why the callback fires although the user did
        // nothing.
        list.Options = ["x", "y"];
        Assert.Equal((1, "y"), (list.Value, control.Caption.Text));
        Assert.Equal([2, 1], Calls);
    }

    [Fact]
    public void FieldsIgnoreWhatIsNoNumberAndDragsCarryTheirRemainder()
    {
        var number = Menu.AddWidget(new FloatInputModel { onChange = Record });
        var vector = Menu.AddWidget(new Vector2Model())!;
        Menu.SetActive(true);
        // The first three texts must leave the value alone: "abc" is no number, "NaN" is not
        // accepted as one, and 1e99 is beyond the range of float.
        foreach (string text in (string[])["abc", "NaN", "1e99", "1.5"]) Type(ViewOf<InputView>(number).inputField, text);
        Assert.Equal([1.5f], Calls);
        // Two units of movement make one unit of value. The 21 gives 10 and leaves 1 over, which
        // the next move of 1 completes to 11; rounding each move by itself would end at 10.
        Drag(ViewOf<Vector2View>(vector).yHandle, 21, 1);
        Assert.Equal(new(0, 11), vector.Value);

        var position = Menu.AddWidget(new Vector3Model())!;
        Drag(ViewOf<Vector3View>(position).xHandle, -20);
        Drag(ViewOf<Vector3View>(position).zHandle, 30);
        Assert.Equal(new(-10, 0, 15), position.Value);
    }

    [Fact]
    public void ANullableWidgetIsNullWhileItsGroupIsCollapsed()
    {
        var input = new IntInputModel();
        // Creating the nullable widget is enough to put its group into the menu, where it is found
        // as Widgets[0] below.
        var optional = new NullableWidget<IntInputModel>("Optional", nullAtStart: true, input, () => Record(input.Value));
        Assert.False(optional.TryGetWidget(out _));
        // Expanding the group turns null into a value, which is itself a change: the callback
        // records the 0 that the input holds, and then the 4.
        ViewOf<WidgetGroupView>(Menu.Widgets[0]).SetActive(true);
        input.Value = 4;
        Assert.True(optional.TryGetWidget(out _));
        Assert.Equal([0, 4], Calls);
    }

    [Fact]
    public void TheResizeHandleFollowsThePointerButStaysInReach()
    {
        Menu.SetActive(true);
        Play();
        var handle = Menu.GetComponentInChildren<AnchorResizeHandle>()!;
        // The press has to land on the handle first; the reports in the loop keep the pointer down
        // and so continue the drag. A pointer below the lower edge, at -50, must give anchor 0 and
        // not a negative one.
        Pointers.Report(0, new(360, 650), true);
        foreach (var (y, anchor) in ((float, float)[])[(320, .25f), (-50, 0)])
        {
            Pointers.Report(0, new(360, y), true);
            Play();
            Assert.Equal(anchor, handle.RectTransform.AnchorMin.Y);
        }
    }

    [Fact]
    public void SavedValuesComeBackAndOtherMenusEntriesSurvive()
    {
        DevContent.IsSerializationEnabled = true;
        Menu.AddTransparencySlider();
        ((SliderModel)Menu.Widgets[0]).Value = .7f;
        Menu.AddWidget(new ColorModel { id = "color", Value = Color.Blue });
        Menu.AddWidget(new TransformModel { id = "pose", LocalPosition = Vector3.One });
        Menu.SetActive(true);
        Menu.SetActive(false);
        // Red is set only after the menu has been hidden, so it can come back below only if a
        // later step saves as well.
        Menu.Widgets.OfType<ColorModel>().Single().Value = Color.Red;
        // As when the window is closed.
        Visibility.IsVisible = false;
        ReplaceMenu();
        // This menu knows none of the earlier widgets. Its save has to keep their entries in the
        // file instead of writing just its own.
        Menu.AddWidget(new TumblerModel());
        Menu.SaveData();
        ReplaceMenu();

        Menu.AddTransparencySlider();
        var moved = new SceneObject("Moved").Transform;
        // LoadData is not called in this test: a stored value is applied when a widget with its id
        // is added. For the pose that means writing it into the given transform.
        Menu.AddWidget(new TransformModel { id = "pose", Transform = moved });
        Assert.Equal(Color.Red, Menu.AddWidget(new ColorModel { id = "color" })!.Value);
        Assert.Equal(Vector3.One, moved.LocalPosition);
        Assert.Equal(.7f, Menu.menuObject.Alpha);
        var slider = (JObject)JObject.Parse(File.ReadAllText(DataFile))["transparency_slider"]!;
        // Only these five members are stored, in this order; the id is the key of the entry, and
        // callbacks stay out.
        Assert.Equal(["Label", "Min", "Max", "Value", "WholeNumbers"], slider.Properties().Select(member => member.Name));
    }

    /// <summary>
    /// Damage is contained as narrowly as possible. An entry that is "NaN" or an array is skipped
    /// while its neighbour still loads, and a bad Label does not cost b its Value of 3. Version
    /// "0.0.0" makes the whole file be ignored without an error. Text that is cut off, or whose
    /// root is no object, changes nothing and logs one error, even where a value of 2 could already
    /// be read. Both widgets start at 1 to show what was left alone.
    /// </summary>
    [Theory]
    [InlineData("""{ "a": { "Value": 2 }, "b": { "Value": 3 } }""", 2, 3, false)]
    [InlineData("""{ "appVersion": "0.0.0", "a": { "Value": 2 } }""", 1, 1, false)]
    [InlineData("""{ "a": { "Value": "NaN" }, "b": { "Value": 3 } }""", 1, 3, false)]
    [InlineData("""{ "a": [], "b": { "Value": 3, "Label": {} } }""", 1, 3, false)]
    [InlineData("""{ "a": { "Value": 2""", 1, 1, true)]
    [InlineData("[1]", 1, 1, true)]
    public void ADamagedFileHarmsNothing(string text, float a, float b, bool isMalformed)
    {
        File.WriteAllText(DataFile, text);
        var first = Menu.AddWidget(new FloatInputModel { id = "a", Value = 1 })!;
        var second = Menu.AddWidget(new FloatInputModel { id = "b", Value = 1 })!;
        Menu.LoadData();
        Assert.Equal((a, b), (first.Value, second.Value));
        Assert.Equal(isMalformed ? ["UA data is malformed"] : [], TakeErrors());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LosingTheFocusSavesOnlyWithSerializationOn(bool isOn)
    {
        DevContent.IsSerializationEnabled = isOn;
        Menu.AddWidget(new TumblerModel());
        Engine.Hosting.WindowFocus.HasFocus = false;
        Assert.Equal(isOn, File.Exists(DataFile));
    }

    [Fact]
    public void ACaptionTakesAnOutline()
    {
        var view = Menu.AddWidget(new SeparatorModel())!.widgetInstance!;
        // The two-part distance ends up as a single width in the style: (2, -3) gives 2.
        view.SetOutline(Color.Red, new(2, -3));
        Assert.Equal((Color.Red, 2), (view.label!.Style.OutlineColor, view.label.Style.OutlineWidth));
    }

    [Fact]
    public void TwoWidgetsWithOneIdLeaveTheFileUntouched()
    {
        File.WriteAllText(DataFile, "{}");
        Menu.AddWidget(new TumblerModel { id = "twin" });
        Menu.AddWidget(new TumblerModel { id = "twin" });
        // The clash has to be noticed before the file is opened for writing, or its content would
        // be lost with the exception.
        Assert.Throws<ArgumentException>(Menu.SaveData);
        Assert.Equal("{}", File.ReadAllText(DataFile));
        // Removing by id clears the clash, and an id that no widget has is passed over, so the
        // save that follows must succeed.
        Menu.RemoveWidgets("twin", "unknown");
        Menu.SaveData();
    }

    [Fact]
    public void ThePickedAbGroupAndTheAddressSurviveTheDeletionOfThePreferences()
    {
        var service = AbTestService.Instance;
        service.SetManifest(null, "retired", null, "tag");
        var view = ViewOf<AbTestView>(Menu.AddWidget(new AbTestModel()));
        Menu.SetActive(true);
        Services.CreateServiceSingleton<IAnalyticsManager, AnalyticsManager>();
        service.Initialize(new AbTestServiceSettings { ProjectName = "test", TestData = [] }, null);
        // Initialisation takes some frames. The stored group "retired" is in no test data, yet it
        // must appear in the dropdown, selected at index 1.
        WaitUntil(() => view.groupsDropdown.dropdown.Value == 1);
        view.testUrlTumbler.button.Click();
        Preferences.SetInt("progress", 1);
        // Picking another group deletes the preferences, "progress" among them. The service's own
        // data and the address setting have to outlast that, or the choice just made would be gone
        // at the next start.
        view.groupsDropdown.dropdown.Value = 0;
        view.groupsDropdown.dropdown.Value = 1;

        Assert.False(Preferences.HasKey("progress"));
        Assert.Contains("retired", Preferences.GetString(AbTestService.ServiceDataKey));
        Assert.Equal(1, Preferences.GetInt(AbTestService.TestUrlKey));
        Assert.True(Menu.popup.IsActive);

        // The tick silences the popup for group changes only; switching the address must still
        // show it.
        Menu.popup.dontShowTumbler.button.Click();
        Menu.popup.Hide();
        view.groupsDropdown.dropdown.Value = 0;
        Assert.False(Menu.popup.IsActive);
        view.testUrlTumbler.button.Click();
        Assert.True(Menu.popup.IsActive);
    }

    [Fact]
    public void TheConsoleReadsSetsAndRunsOptions()
    {
        var options = new Options();
        DebugConsole.AddOptionContainer(options);
        Keys.Report(Key.F2, true);
        Play(.1f);
        var field = DebugConsole.Window.GetComponentInChildren<InputField>()!;
        Type(field, "20");
        Click(DebugConsole.Window.GetComponentInChildren<ButtonView>()!.button);
        // The button changes Count behind the field's back, so the console needs time to read the
        // property again before the field shows 40.
        Play(.5f);
        Assert.Equal("40", field.Text);
        DebugConsole.RemoveOptionContainer(options);
        Play();
        Assert.Empty(DebugConsole.Window.list.Children);
    }

    /// <summary>
    /// The console builds its controls from the members: the property becomes an input field and
    /// the method a button.
    /// </summary>
    sealed class Options
    {
        public int Count { get; set; }

        public void Double() => Count *= 2;
    }
}
