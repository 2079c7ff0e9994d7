using Engine;
using Engine.Rendering;

namespace DevMenu.Tests;

public sealed class FirstMenuTests : MenuTest
{
    readonly BaseDevContent content;

    public FirstMenuTests() => content = new();

    static DevCanvas Root => DevCanvas.Prefab.Instance;

    [Fact]
    public void ATapOrFourLiftedFingersOpenThePanelButADragDoesNot()
    {
        DevMenuManager.Initialize(content);
        Drag(Root.buttonDevMenu, -100, -100);
        Touch(4, isDown: true);
        Assert.False(Root.DevMenu.IsActive);
        Touch(4, isDown: false);
        Assert.True(Root.DevMenu.IsActive);
        Click(Root.DevMenu.buttonClose);
        Click(Root.buttonDevMenu);
        Assert.True(Root.DevMenu.IsActive);
    }

    [Fact]
    public void ControlsReportEditsButNotTheirFirstValues()
    {
        content.AddDropdownWidget("", ["a", "b"], Record, selected: 1, "list").AddRadiobuttonsWidget("", ["a", "b"], Record, selected: 1)
            .AddSwitchWidget("", ["a", "b", "c"], 0, Record<string>).AddInputIntWidget("", Record)
            .AddColorWidget("", Color.Red.WithAlpha(.5f), Record);
        Assert.Null(content.GetWidget<UIDropdownWidget>("list"));
        DevMenuManager.Initialize(content);
        Click(Root.buttonDevMenu);
        Assert.Equal(1, content.GetWidget<UIDropdownWidget>("list")!.dropdown.Value);

        Click(Find<UISwitchWidget>().leftButton);
        Click(Find<Engine.Interface.Toggle>());
        foreach (string text in (string[])["12.5", "", "12"]) Type(Find<UIInputWidget>().inputField, text);
        Find<UIColorWidget>().alphaSlider.slider.Value += .25f;
        Assert.Equal(["c", 0, 12, Color.Red.WithAlpha(.75f)], Calls);
    }

    [Fact]
    public void ThePanelFollowsTheOpacitySliderAndTheOutlineSettings()
    {
        DevMenuManager.Initialize(content);
        Find<UISliderWidget>().slider.Value = .25f;
        Assert.Equal(.25f, Root.DevMenu.menuOpacityImage!.Alpha);
        DevMenuSettings.Instance.outlineColor = Color.Red;
        DevMenuSettings.Instance.UpdateOutlineColor();
        Assert.Equal(Color.Red, Find<UISliderWidget>().labelText.Style.OutlineColor);
        Click(Root.buttonDevMenu);
        DevMenuManager.HideDevMenu();
        Assert.True(Root.buttonDevMenu.IsActive);
    }

    [Fact]
    public void EachFormOfSwitchAndInputCallsItsOwnCallback()
    {
        content.AddSwitchWidget("", ["a", "b"], 0, Record<int>).AddSwitchWidget("", ["a", "b"], 1, (int _, string item) => Record(item))
            .AddInputWidget("", Record).AddInputFloatWidget("", Record).AddInputWidget("", null);
        DevMenuManager.Initialize(content);
        Click(Root.buttonDevMenu);
        foreach (var control in Root.GetComponentsInChildren<UISwitchWidget>()) control.rightButton.Click();
        foreach (var control in Root.GetComponentsInChildren<UIInputWidget>()) Type(control.inputField, "3");
        Assert.Equal([1, "a", "3", 3f], Calls);
    }

    [Fact]
    public void CameraPresetsGetUniqueNamesAndASingleOneCanBeApplied()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        var recorder = camera.AddComponent<StaticCameraPresets>(presets => presets.aliasEditor = "cam");
        DevMenuManager.Initialize(content.AddStaticCameraPresetsWidget());
        var controls = Find<UICameraUtilsWidget>();
        controls.enumerateCamerasButton.Click();
        recorder.Save();
        controls.cameraDistanceSlider.Value = 2;
        controls.cameraDistanceSlider.Value = -1;
        Assert.Equal(-Vector3.UnitZ, camera.Transform.Position);

        camera.Orthographic = false;
        controls.applyPresetButton.Click();
        Assert.Equal((true, Vector3.Zero), (camera.Orthographic, camera.Transform.Position));
        for (int i = 1; i < 13; i++) recorder.Save();
        Assert.Equal(13, controls.presetsDropdown.Options.Distinct().Count());
    }

    static T Find<T>() where T : class => Root.GetComponentInChildren<T>(includeInactive: true)!;
}
