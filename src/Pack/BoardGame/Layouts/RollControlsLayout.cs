using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Below the board: the roll button with its switch and, in the same place, the offers of more dice.</summary>
public sealed class RollControlsLayout
{
    /// <summary>Where the switch's knob stands, and the colours of its groove.</summary>
    public static readonly Vector2 KnobOff = new(-27, 0), KnobOn = new(27, 0);
    public static readonly Color GrooveOff = Tone.Go.Face.WithAlpha(0), GrooveOn = Tone.Go.Face;

    public RollControlsLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Controls", Canvas.Width, 140);
        var rolling = Kit.Filling(Root, "Rolling");
        Roll = Kit.MainButton(rolling, "ROLL", 380, 132);
        Roll.GetComponent<BlockFace>()!.Lip = 13;
        Roll.Caption().Style = TextStyles.Title.At(72).In(Color.White, Palette.Cream);
        Roll.Caption().Rect.Fill(136, 0, 24, 0);
        Kit.Icon(Roll.Face(), CurrencyBarLayout.Dice, 92).Rect.At(Anchors.Left, 74, 6);
        Rolls = Kit.Text(Roll.Face(), "", TextStyles.Heading.At(40).In(Palette.Gold), 70);
        Rolls.Rect.At(Anchors.Left, 104, -28);
        RollBurst = Sparkles.Burst(Roll.Transform, 18, 6).Lifted();
        Hint = Fittings.Finger(Roll.Transform).At(Anchors.BottomRight, -52, 50);

        var switcher = Kit.Group(rolling, "Auto", 128, 110).At(Anchors.Right, -86, 0);
        Kit.Text(switcher, "AUTO", TextStyles.Count.At(28), 120).Rect.At(Anchors.Center, 0, 34);
        var groove = Fittings.Plate(switcher, Surfaces.Groove, 104, 50, "Groove").At(Anchors.Center, 0, -16);
        AutoGroove = Kit.Filling(groove, "Light").AddComponent<Image>(image => (image.Color, image.Radius) = (GrooveOff, 25));
        AutoKnob = Fittings.Plate(groove, static paint => Bevel.Knob(paint, paint.Area.Center.X, paint.Area.Center.Y, 56), 56, 56, "Knob");
        AutoKnob.AnchoredPosition = KnobOff;
        switcher.AddComponent<Image>(image => image.Color = Color.Clear);
        Auto = switcher.AddComponent<Button>();

        Offers = new(Root, CurrencyBarLayout.Dice, "+");
        Animator = Root.SceneObject.AddEventAnimator("RollControls");
    }

    public RectTransform Root { get; }

    /// <summary>Knows "ChangeRollButtonsToFree" and "ChangeRollButtonsFromFree". Before either, all shows that is switched on.</summary>
    public Animator Animator { get; }

    public Button Roll { get; }
    public Label Rolls { get; }
    public Particles RollBurst { get; }
    public RectTransform Hint { get; }

    public Button Auto { get; }
    public Image AutoGroove { get; }
    public RectTransform AutoKnob { get; }

    public OfferLayout Offers { get; }
}
