using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The template of the settings popup, and the layout that it shares with <see cref="SettingsScreen"/>.</summary>
public static class SettingsTemplate
{
    internal const float Width = 560, Height = 620;

    const float SidePadding = 44, TopPadding = 92, BottomPadding = 48, RowWidth = Width - 2 * SidePadding, RowHeight = 96, Gap = 16;

    public static void Register<T>() where T : SettingsPopupBase, new() =>
        UiItemTemplate.RegisterWindow<T>(UiPopupType.Settings, "Settings", Width, Height, hasClose: true, Fill);

    /// <summary>Makes the window a column that shrinks when there is nothing optional to offer. Its frame stays out of that.</summary>
    internal static void MakeColumn(Window window)
    {
        foreach (var part in window.Rect.Children) part.AddComponent<LayoutElement>(element => element.IsIgnored = true);
        window.AddComponent<VerticalLayoutGroup>(column =>
        {
            column.Padding = new(SidePadding, TopPadding, SidePadding, BottomPadding);
            column.Spacing = Gap;
            column.Alignment = Anchors.Top;
            column.FitsHeight = true;
        });
    }

    /// <summary>A row with an icon and a name, and room for a switch at the right.</summary>
    internal static RectTransform AddRow(Transform column, string icon, string name)
    {
        const float IconSize = 72, IconX = 54, LabelLeft = 104, LabelWidth = 200;
        var row = Kit.Panel(column, Surfaces.Well, RowWidth, RowHeight, name).Rect;
        Kit.Icon(row, icon, IconSize).Rect.At(Anchors.Left, IconX, 0);
        var label = Kit.Text(row, name, TextStyles.Label.At(FontSizes.XLarge), LabelWidth);
        label.Align = Align.Left;
        label.Rect.At(Anchors.Left, LabelLeft + LabelWidth / 2, 0);
        UiItemTemplate.AddSound(row, "Switch");
        return row;
    }

    /// <summary>The privacy button, in a row of its own.</summary>
    internal static Button AddPrivacy(Transform column)
    {
        const float OptionsHeight = 92, ButtonWidth = 332, ButtonHeight = 78;
        return Kit.Button(Kit.Group(column, "Options", RowWidth, OptionsHeight), "Privacy", Tone.Water, ButtonWidth, ButtonHeight);
    }

    static void Fill(SettingsPopupBase popup, Window window)
    {
        MakeColumn(window);
        popup.closeButton = window.CloseButton!;

        var sound = AddSwitch(window.Rect, "sound", "Sound");
        popup.soundButton = sound.Button;
        popup.enabledSoundObject = sound.On;
        popup.disabledSoundObject = sound.Off;

        var music = AddSwitch(window.Rect, "music", "Music");
        popup.musicButton = music.Button;
        popup.enabledMusicObject = music.On;
        popup.disabledMusicObject = music.Off;

        var vibration = AddSwitch(window.Rect, "vibration", "Vibration");
        popup.vibrationButton = vibration.Button;
        popup.enabledVibrationObject = vibration.On;
        popup.disabledVibrationObject = vibration.Off;

        var privacy = AddPrivacy(window.Rect);
        popup.optionalButtonsRoot = privacy.Transform.Parent!.SceneObject;
        popup.privacyButton = new() { button = privacy, root = privacy.SceneObject };

        string version = typeof(Component).Assembly.GetName().Version!.ToString(2);
        Kit.Text(window.Rect, $"Version {version}", TextStyles.Body.At(FontSizes.Tiny).In(Color.Hex(0xA58A6B)), RowWidth);
    }

    /// <summary>The whole row can be touched.</summary>
    static SwitchRow AddSwitch(Transform column, string icon, string name)
    {
        const float SwitchWidth = 104, SwitchHeight = 50, SwitchX = -74;
        var row = AddRow(column, icon, name);
        var face = Kit.Group(row, "Switch", SwitchWidth, SwitchHeight).At(Anchors.Right, SwitchX, 0)
            .AddComponent<SwitchFace>(made => made.IsHitTestable = false);
        var on = new SceneObject("On", row);
        on.AddComponent<SwitchedOn>(mark => mark.face = face);
        return new(row.AddComponent<Button>(), on, new("Off", row));
    }

    /// <summary>A row's button, and the objects that the popup activates for each state.</summary>
    sealed record SwitchRow(Button Button, SceneObject On, SceneObject Off);
}

/// <summary>Its switch shows on while this object is active.</summary>
public sealed class SwitchedOn : Component
{
    [Authored] public SwitchFace face = null!;

    protected override void OnEnabled() => face.IsOn = true;

    protected override void OnDisabled() => face.IsOn = false;
}
