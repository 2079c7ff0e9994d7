using DevMenu;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace UaMenu.V2;

/// <summary>The kind of widget that zooms and moves a camera of the scene, and applies camera presets to it.</summary>
public abstract class CameraUtilitiesModel : WidgetModel
{
    public override bool ShouldBeSerialized { get; set; }
}

/// <summary>The camera utilities for all cameras of the loaded scenes.</summary>
public sealed class SceneCamerasModel : CameraUtilitiesModel;

/// <summary>Shows the camera controls that both generations of the menu share.</summary>
public sealed class CameraUtilitiesView : WidgetView
{
    [Authored] public UICameraUtilsWidget controls = null!;

    public Dropdown cameraDropdown => controls.cameraDropdown;
    public Button enumerateCamerasButton => controls.enumerateCamerasButton;
    public Dropdown presetsDropdown => controls.presetsDropdown;
    public Button applyPresetButton => controls.applyPresetButton;
    public Slider cameraSizeSlider => controls.cameraSizeSlider;
    public Slider cameraDistanceSlider => controls.cameraDistanceSlider;
    public Label cameraSizeLabel => controls.cameraSizeLabel;
    public Label cameraDistanceLabel => controls.cameraDistanceLabel;
    public Camera[] cameras => controls.cameras;
    public int selectedCamera => controls.selectedCamera;
    public int selectedPreset => controls.selectedPreset;

    public override void Init(WidgetModel model)
    {
        if (model is CameraUtilitiesModel) controls.Init();
    }
}
