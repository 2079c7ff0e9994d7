using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The button that collects what a complete room has earned. It turns to stone by itself while it is switched off.</summary>
public sealed class IncomeLayout
{
    internal IncomeLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Income", 604, 116);

        // Centred, also while the tag is hidden.
        Root.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Spacing = 24;
            row.Alignment = Anchors.Center;
        });
        Collect = Kit.MainButton(Root, "", 440, 116);
        Collect.Rect.At(Anchors.Left, 220, 0).Name = "Collect";
        Gem = Kit.Icon(Collect.Face(), CurrencyBarLayout.Gems, 88).Rect.At(Anchors.Left, 66, 0);
        Available = AddLook("COLLECT", TextStyles.Button);
        Unavailable = AddLook("FILLING UP", TextStyles.ButtonOff);
        Unavailable.Root.SetActive(false);

        var tag = Fittings.Plate(Root, Surfaces.Sheet, 140, 100, "Per Hour").At(Anchors.Right, -70, 0);
        PerHourRoot = tag.SceneObject;
        Kit.Icon(tag, CurrencyBarLayout.Gems, 44).Rect.At(Anchors.Center, 24, 19);
        PerHour = Kit.Text(tag, "", TextStyles.Label.At(42), 56);
        PerHour.Rect.At(Anchors.Center, -26, 19);
        Kit.Text(tag, "per hour", TextStyles.Label.At(24), 120).Rect.At(Anchors.Center, 0, -20);
    }

    public RectTransform Root { get; }
    public Button Collect { get; }

    /// <summary>Where the income flies from.</summary>
    public RectTransform Gem { get; }

    public Look Available { get; }
    public Look Unavailable { get; }

    public SceneObject PerHourRoot { get; }
    public Label PerHour { get; }

    Look AddLook(string word, TextStyle style)
    {
        var look = Kit.Group(Collect.Face(), word).Fill(122, 0, 30, 0);
        Kit.Text(look, word, style.At(42), 280).Rect.At(Anchors.Center, 0, 21);
        var fill = BarFill.Make(look, 270, 28, Tone.Gold);
        fill.Groove.At(Anchors.Center, 0, -26);
        return new(look.SceneObject, fill, Kit.Text(fill.Groove, "", TextStyles.Count.At(25), 200));
    }

    public sealed record Look(SceneObject Root, BarFill Fill, Label Amount);
}
