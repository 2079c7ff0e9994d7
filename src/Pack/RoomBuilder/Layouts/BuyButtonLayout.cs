using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The hammer on a thing that is still a plan, over the blows that it has had.</summary>
public sealed class BuyButtonLayout
{
    internal BuyButtonLayout(RectTransform place)
    {
        var body = Kit.Group(place, "Body");
        Button = Kit.RoundButton(body, CurrencyBarLayout.Hammers, Tone.Gold, 82, .76f);
        Button.Rect.At(Anchors.Center, 0, 12);
        Fill = BarFill.Make(body, 92, 26, Tone.Go);
        Fill.Groove.At(Anchors.Center, 0, -40);
        Count = Kit.Text(Fill.Groove, "", TextStyles.Count.At(24), 84);
        Finger = Fittings.Finger(body).At(Anchors.Center, 18, 0).SceneObject;
        Finger.SetActive(false);
        Animator = place.SceneObject.AddEventAnimator("Popping");
    }

    /// <summary>Knows "Show", "Hide", "Hidden", "Disabled", "AcceptBounce" and "ErrorBounce".</summary>
    public Animator Animator { get; }

    public Button Button { get; }
    public BarFill Fill { get; }
    public Label Count { get; }
    public SceneObject Finger { get; }
}
