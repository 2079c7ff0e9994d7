/*
 * Connects the camera controls to the cameras of the loaded scenes and to the shared preset
 * storage. Enumerating fills the camera list and selects its first entry; selecting a camera
 * records its position and resets the sliders, whose changes then go straight to that camera.
 * Applying a preset overwrites its lens and pose. The control fields must be assigned before Init,
 * which attaches the handlers that OnDestroyed removes.
 */
using DevMenu.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace DevMenu;

/// <summary>The camera controls: pick a camera of the scene, zoom it, move it along its view direction, apply a preset to it.</summary>
public sealed class UICameraUtilsWidget : Component
{
    [Authored] public Dropdown cameraDropdown = null!, presetsDropdown = null!;
    [Authored] public Button enumerateCamerasButton = null!, applyPresetButton = null!;
    [Authored] public Slider cameraSizeSlider = null!, cameraDistanceSlider = null!;
    [Authored] public Label cameraSizeLabel = null!, cameraDistanceLabel = null!;

    /// <summary>The parents of the sliders with their labels, and of the preset list with its button.</summary>
    [Authored] public SceneObject sliderRows = null!, presetRow = null!;

    /// <summary>
    /// The indices point into this array and into the preset list. At -1 the lookups yield null, so
    /// the handlers leave the cameras alone.
    /// </summary>
    internal Camera[] cameras = [];
    internal int selectedCamera = -1, selectedPreset = -1;

    /// <summary>Where the camera stood when it was selected; the distance slider counts from there.</summary>
    Vector3 originalPosition;

    static List<CameraPreset> Presets => StaticCameraPresetsStorage.Instance.CameraPresets;

    /// <summary>Null before one is selected, and after it was destroyed.</summary>
    Camera? Selected => cameras.ElementAtOrDefault(selectedCamera) is { IsDestroyed: false } camera ? camera : null;

    /// <summary>
    /// Call it once: a second call would attach each handler twice.
    /// </summary>
    public void Init()
    {
        enumerateCamerasButton.Clicked += OnEnumerateCamerasClick;
        cameraDropdown.Changed += OnCameraChanged;
        cameraSizeSlider.Changed += OnCameraSizeChanged;
        cameraDistanceSlider.Changed += OnCameraDistanceChanged;
        applyPresetButton.Clicked += OnApplyPreset;
        presetsDropdown.Changed += OnPresetChanged;
        EnumerateCameraPresets();
        sliderRows.SetActive(false);
        presetRow.SetActive(false);
    }

    /// <summary>The orthographic size, or the field of view in degrees.</summary>
    internal static float SizeOf(Camera camera) => camera.Orthographic ? camera.Size : camera.FieldOfView;

    protected override void OnDestroyed()
    {
        enumerateCamerasButton.Clicked -= OnEnumerateCamerasClick;
        cameraDropdown.Changed -= OnCameraChanged;
        cameraSizeSlider.Changed -= OnCameraSizeChanged;
        cameraDistanceSlider.Changed -= OnCameraDistanceChanged;
        applyPresetButton.Clicked -= OnApplyPreset;
        presetsDropdown.Changed -= OnPresetChanged;
        // Drops the subscriptions to the cameras' preset recorders, which can outlive this widget
        // and would go on calling it.
        ListenTo([]);
    }

    /// <summary>
    /// The counterpart of SizeOf. It picks the property by the current projection, so a change of
    /// projection has to come first.
    /// </summary>
    static void SetSize(Camera camera, float size)
    {
        if (camera.Orthographic) camera.Size = size;
        else camera.FieldOfView = size;
    }

    /// <summary>
    /// Leaves the old cameras before it takes the new ones, so a camera found twice in a row is
    /// still subscribed only once.
    /// </summary>
    void ListenTo(Camera[] found)
    {
        foreach (var camera in cameras) camera.GetComponent<StaticCameraPresets>()?.OnPresetSaved -= OnPresetSaved;
        cameras = found;
        foreach (var camera in cameras) camera.GetComponent<StaticCameraPresets>()?.OnPresetSaved += OnPresetSaved;
    }

    void OnEnumerateCamerasClick()
    {
        // Not the camera that shows this menu: zooming it would pull the slider from under the pointer.
        var found = World.Current.Scenes.FindAll<Camera>().FindAll(camera => camera != Canvas.SharedCamera);
        cameraDropdown.SceneObject.SetActive(found.Count > 0);
        if (found.Count == 0) return;
        ListenTo([.. found]);
        cameraDropdown.Refill(found.Select(camera => camera.Name), selected: 0);
        OnCameraChanged(0);
    }

    void EnumerateCameraPresets()
    {
        if (Presets.Count == 0) return;
        // An unnamed preset is shown by its position from 1: the one at index 2 becomes "Preset
        // #3".
        var names = Presets.Select((preset, i) => string.IsNullOrEmpty(preset.alias) ? $"Preset #{i + 1}" : preset.alias);
        // Keeps the current choice when the list is refilled; a value of -1 becomes 0, the first
        // preset.
        presetsDropdown.Refill(names, Math.Max(presetsDropdown.Value, 0));
        selectedPreset = presetsDropdown.Value;
    }

    /// <summary>
    /// The first preset saved also has to bring up the row, which stays hidden while there are
    /// none.
    /// </summary>
    void OnPresetSaved()
    {
        EnumerateCameraPresets();
        UpdatePresetsVisibility();
    }

    void OnCameraChanged(int index)
    {
        selectedCamera = index;
        if (Selected is not { } camera) return;
        originalPosition = camera.Transform.Position;
        sliderRows.SetActive(true);
        EnumerateCameraPresets();
        UpdateCameraControls(camera);
    }

    void UpdateCameraControls(Camera camera)
    {
        ShowSize(camera);
        // The position was recorded just before, so 0 is where the camera stands now.
        cameraDistanceSlider.SetSilently(0);
        cameraDistanceLabel.Text = "0";
        UpdatePresetsVisibility();
    }

    void ShowSize(Camera camera)
    {
        cameraSizeSlider.SetSilently(SizeOf(camera));
        cameraSizeLabel.Text = SizeOf(camera).ToString("F1");
    }

    void UpdatePresetsVisibility() => presetRow.SetActive(Presets.Count > 0);

    void OnCameraSizeChanged(float value)
    {
        cameraSizeLabel.Text = value.ToString("F1");
        if (Selected is { } camera) SetSize(camera, value);
    }

    /// <summary>
    /// The offset counts from the recorded position and does not add up: moving the slider to 3 and
    /// then to 5 leaves the camera 5 units from the start, not 8.
    /// </summary>
    void OnCameraDistanceChanged(float value)
    {
        cameraDistanceLabel.Text = value.ToString("F1");
        if (Selected is { } camera) camera.Transform.Position = originalPosition + camera.Transform.Forward * value;
    }

    void OnPresetChanged(int index) => selectedPreset = index;

    void OnApplyPreset() => ApplyPreset(selectedPreset);

    void ApplyPreset(int index)
    {
        if (Presets.ElementAtOrDefault(index) is not { } preset || Selected is not { } camera) return;
        // The projection goes first because SetSize depends on it. For an orthographic preset of
        // size 5, the reverse order would write 5 into a perspective camera's field of view.
        camera.Orthographic = preset.isOrthographic;
        SetSize(camera, preset.cameraSize);
        camera.Transform.SetPose(preset.position, Euler.FromAngles(preset.rotation));
        ShowSize(camera);
    }
}
