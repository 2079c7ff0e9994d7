/*
 * Builds the camera controls and hands them to a UICameraUtilsWidget through its fields. Build
 * lays out a camera row, a column with two sliders and a preset row, while SliderRow pairs each
 * slider with the label for its number. No handlers are attached here, so the controls do nothing
 * until the widget's Init runs.
 */
using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace DevMenu;

/// <summary>Builds the camera controls, for both generations of the menu.</summary>
static class CameraTemplate
{
    /// <summary>
    /// One size range serves both an orthographic half-height and a field of view in degrees,
    /// because the same slider edits either.
    /// </summary>
    const float MinSize = 1, MaxSize = 120, MaxDistance = 10, NumberFrom = .86f;

    public static UICameraUtilsWidget Build(Transform? parent) =>
        Forms.Column("Cameras", parent).AddComponent<UICameraUtilsWidget>(widget =>
        {
            var cameras = Forms.Row("Camera", widget.Transform);
            widget.enumerateCamerasButton = cameras.Cell("Enumerate", 0, Theme.CaptionShare).TextButton("Найти камеры");
            widget.cameraDropdown = cameras.Cell("Cameras").Dropdown();
            widget.cameraDropdown.SceneObject.SetActive(false);

            var sliders = Forms.Column("Sliders", widget.Transform);
            widget.sliderRows = sliders.SceneObject;
            (widget.cameraSizeSlider, widget.cameraSizeLabel) = SliderRow(sliders, "Размер / угол обзора", MinSize, MaxSize);
            (widget.cameraDistanceSlider, widget.cameraDistanceLabel) = SliderRow(sliders, "Дистанция", -MaxDistance, MaxDistance);

            var presets = Forms.Row("Preset", widget.Transform);
            widget.presetRow = presets.SceneObject;
            widget.applyPresetButton = presets.Cell("Apply", 0, Theme.CaptionShare).TextButton("Применить пресет");
            widget.presetsDropdown = presets.Cell("Presets").Dropdown();
        });

    static (Slider, Label) SliderRow(Transform parent, string caption, float min, float max)
    {
        var row = Forms.Row("Slider", parent);
        row.Caption(caption);
        // The slider's cell ends where the number's begins, so both take the same constant.
        return (row.Cell("Slider", to: NumberFrom).Slider(min, max), row.Cell("Value", NumberFrom).Text());
    }
}
