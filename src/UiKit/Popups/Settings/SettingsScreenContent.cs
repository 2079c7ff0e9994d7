/*
 * Builds the element-based settings screen from the same column, rows and size as the game's own
 * settings popup. Build adds four toggle rows and the privacy row, then lets the screen collect
 * the elements it will initialise and deinitialise. AddToggle assembles the track, marks and knob,
 * and wires them to the toggle component, which later moves and recolours them.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit.ElementUi;

namespace Modules.UiKit;

/// <summary>
/// The template of <see cref="SettingsScreen"/>. The game has another popup of the type "Settings", so this one lies outside the
/// folder of popups; a host that wants it adds it to <see cref="UiPopupManager.ItemsPrefabs"/>.
/// </summary>
public sealed class SettingsScreenContent : ContentModule
{
    public const string Template = "Kit/SettingsScreen";

    /// <summary>
    /// Sized to go with the toggle's knob offset of 44: when on, the knob spans 16 to 72 and covers
    /// the cross at 16 to 48, leaving the check at -48 to -16 in view. When off, it is the other
    /// way round.
    /// </summary>
    const float TrackWidth = 136, TrackHeight = 50, TrackRight = 88, KnobSize = 56, MarkSize = 32, MarkX = 32;

    public override void Register() => Assets.Register(Template, static () => UiItemTemplate.Window<SettingsScreen>(
        UiPopupType.Settings, "Settings", SettingsTemplate.Width, SettingsTemplate.Height, hasClose: true, Build).SceneObject);

    static void Build(SettingsScreen screen, Window window)
    {
        SettingsTemplate.MakeColumn(window);
        AddToggle<SettingsSoundToggleElementUi>(window.Rect, "sound", "Sound");
        AddToggle<SettingsMusicToggleElementUi>(window.Rect, "music", "Music");
        AddToggle<SettingsVibrationToggleElementUi>(window.Rect, "vibration", "Vibration");
        AddToggle<SettingsNotificationToggleElementUi>(window.Rect, "bell", "Alerts");
        var privacy = SettingsTemplate.AddPrivacy(window.Rect);
        // Sits on the group around the button, not on the button, so that hiding the element takes
        // the whole row out of the column.
        privacy.Transform.Parent!.AddComponent<SettingsPrivacyButtonElementUi>(element => element.clickButton = privacy);
        screen.hideButton = window.CloseButton!;
        // Must come last: elements added after it wouldn't be in the list, and so would never be
        // initialised.
        screen.FillReferences();
    }

    static void AddToggle<T>(Transform column, string icon, string name) where T : BaseSettingsToggleElementUi, new()
    {
        var row = SettingsTemplate.AddRow(column, icon, name);
        var track = Kit.Panel(row, Surfaces.Groove, TrackWidth, TrackHeight, "Track").Rect.At(Anchors.Right, -TrackRight, 0);
        // Added ahead of the marks and the knob, which share the track with it.
        var fill = Kit.Panel(track, PaintFill, TrackWidth, TrackHeight, "Fill");
        Image check = AddMark("check", -MarkX), cross = AddMark("close", MarkX);
        var knob = Kit.Panel(track, PaintKnob, KnobSize, KnobSize, "Knob");
        row.AddComponent<T>(toggle =>
        {
            // The button is on the row, so a click anywhere on the row flips the switch, not just
            // one on the track.
            toggle.clickButton = row.AddComponent<Button>();
            toggle.toggleRectTransform = knob.Rect;
            // Colours not named stay white: fill and check show only when on, the cross only when
            // off, at 55 percent opacity.
            toggle.colorableDataList =
            [
                new() { graphic = fill, disabledColor = Color.Clear },
                new() { graphic = check, disabledColor = Color.Clear },
                new() { graphic = cross, enabledColor = Color.Clear, disabledColor = Color.White.WithAlpha(.55f) },
            ];
        });

        Image AddMark(string mark, float x)
        {
            var image = Kit.Icon(track, mark, MarkSize);
            image.Rect.At(Anchors.Center, x, 0);
            return image;
        }
    }

    static void PaintFill(Painter paint) => paint.Box(paint.Area, TrackHeight / 2, Tone.Go.Lip, Tone.Go.Face);

    static void PaintKnob(Painter paint) => Bevel.Knob(paint, paint.Area.Center.X, paint.Area.Center.Y, KnobSize);
}
