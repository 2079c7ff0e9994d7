using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>What the settings popup looks like.</summary>
public static class SettingsTemplate
{
    const float RowWidth = 472, RowHeight = 96, Gap = 16;

    public static void Register<T>() where T : SettingsPopupBase, new() =>
        UiItemTemplate.RegisterWindow<T>(UiPopupType.Settings, "Settings", width: 560, height: 620, hasClose: true, Fill);

    static void Fill(SettingsPopupBase popup, Window window)
    {
        // The window shrinks when there is nothing optional to offer; its frame stays out of the column.
        foreach (var part in window.Rect.Children) part.AddComponent<LayoutElement>(element => element.IsIgnored = true);
        window.AddComponent<VerticalLayoutGroup>(column =>
        {
            column.Padding = new(44, 92, 44, 48);
            column.Spacing = Gap;
            column.Alignment = Anchors.Top;
            column.FitsHeight = true;
        });

        popup.closeButton = window.CloseButton!;
        (popup.soundButton, popup.enabledSoundObject, popup.disabledSoundObject) = AddSwitch(window.Rect, "sound", "Sound");
        (popup.musicButton, popup.enabledMusicObject, popup.disabledMusicObject) = AddSwitch(window.Rect, "music", "Music");
        (popup.vibrationButton, popup.enabledVibrationObject, popup.disabledVibrationObject) =
            AddSwitch(window.Rect, "vibration", "Vibration");

        var options = Kit.Group(window.Rect, "Options", RowWidth, 92);
        var privacy = Kit.Button(options, "Privacy", Tone.Water, RowWidth - 140, 78);
        popup.optionalButtonsRoot = options.SceneObject;
        popup.privacyButton = new() { button = privacy, root = privacy.SceneObject };

        string version = typeof(Component).Assembly.GetName().Version!.ToString(2);
        Kit.Text(window.Rect, $"Version {version}", TextStyles.Body.At(20).In(Color.Hex(0xA58A6B)), RowWidth);
    }

    /// <summary>The whole row can be touched.</summary>
    static (Button, SceneObject On, SceneObject Off) AddSwitch(Transform column, string icon, string name)
    {
        var row = Kit.Ground(column, Surfaces.Well, RowWidth, RowHeight, name).Rect;
        Kit.Icon(row, icon, 72).Rect.At(Anchors.Left, 54, 0);
        var label = Kit.Text(row, name, TextStyles.Label.At(38), 230);
        label.Align = Align.Left;
        label.Rect.At(Anchors.Left, 104 + 115, 0);
        var face = Kit.Group(row, "Switch", 104, 50).At(Anchors.Right, -74, 0)
            .AddComponent<SwitchFace>(made => made.IsHitTestable = false);
        var on = new SceneObject("On", row);
        on.AddComponent<SwitchedOn>(mark => mark.face = face);
        UiItemTemplate.AddSound(row, "Switch");
        return (row.AddComponent<Button>(), on, new("Off", row));
    }
}

/// <summary>Its switch shows on while this object is active.</summary>
public sealed class SwitchedOn : Component
{
    [Authored] public SwitchFace face = null!;

    protected override void OnEnabled() => face.IsOn = true;

    protected override void OnDisabled() => face.IsOn = false;
}
