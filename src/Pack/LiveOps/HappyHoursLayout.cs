/*
 * Builds the badge as root, stage, burst and text, nested in that order, and adds the skeleton to
 * the stage. HappyHoursEvent drives the result through Root, Multiplier and Sequence.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel.LiveOps;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The red badge with the points multiplier of happy hours. It starts inactive.</summary>
public sealed class HappyHoursLayout
{
    const float TextWidth = 50;

    public HappyHoursLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Happy Hours");
        Root.SceneObject.SetActive(false);
        var stage = Kit.Group(Root, "Stage");
        var burst = EventSprites.Add(stage, "burst", "Burst");
        // HappyHoursEvent.Initialize overwrites this text with the event's own multiplier.
        Multiplier = Kit.Text(burst.Transform, "x2", TextStyles.Count.At(FontSizes.Medium), TextWidth);
        Skeleton = stage.SceneObject.AddEventSkeleton("HappyHours");
    }

    public RectTransform Root { get; }
    public Skeleton Skeleton { get; }
    public Label Multiplier { get; }

    /// <summary>
    /// Each read creates a new object, so changes to one result don't show in the next.
    /// </summary>
    public HappyHoursEvent.AnimationData Sequence => new() { skeletonGraphic = Skeleton, animationsSequence = ["Appear", "Idle"] };
}
