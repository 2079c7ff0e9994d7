using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The hammer button on an unfinished object, with the count of its upgrades below it.</summary>
public sealed class BuyButtonLayout
{
    const float ButtonSize = 82, ButtonY = 12, BarWidth = 92, BarHeight = 26, BarY = -40, CountWidth = 84;

    /// <summary>The hand is turned to come in from the side, in degrees; from below it would cover the count.</summary>
    const float HandAngle = 70;

    const float HandX = 20, HandY = 18;

    internal BuyButtonLayout(RectTransform root)
    {
        var body = Kit.Group(root, "Body");
        Button = Kit.RoundButton(body, CurrencyBarLayout.Hammers, Tone.Gold, ButtonSize, iconScale: .76f);
        Button.Rect.At(Anchors.Center, 0, ButtonY);
        Fill = BarFill.Make(body, BarWidth, BarHeight, Tone.Go);
        Fill.Groove.At(Anchors.Center, 0, BarY);
        Count = Kit.Text(Fill.Groove, "", TextStyles.Count.At(FontSizes.Small), CountWidth);
        Hand = LayoutParts.TutorialHand(body).At(Anchors.Center, HandX, HandY).SceneObject;
        Hand.Transform.LocalAngles = new(0, 0, HandAngle);
        Hand.SetActive(false);
        Animator = root.SceneObject.AddEventAnimator("Popping");
    }

    /// <summary>Triggers: "Show", "Hide", "Hidden", "Disabled", "AcceptBounce" and "ErrorBounce".</summary>
    public Animator Animator { get; }

    public Button Button { get; }
    public BarFill Fill { get; }
    public Label Count { get; }
    public SceneObject Hand { get; }
}
