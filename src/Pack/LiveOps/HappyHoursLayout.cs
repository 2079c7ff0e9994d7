using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel.LiveOps;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A red burst with what points are multiplied by. It is switched off; its skeleton knows "Appear" and "Idle".</summary>
public sealed class HappyHoursLayout
{
    public HappyHoursLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Happy Hours");
        Root.SceneObject.SetActive(false);
        var stage = Kit.Group(Root, "Stage");
        var burst = EventSprites.Add(stage, "burst", "Burst");
        Multiplier = Kit.Text(burst.Transform, "x2", TextStyles.Count.At(27), 50);
        Skeleton = stage.SceneObject.AddEventSkeleton("HappyHours");
    }

    public RectTransform Root { get; }
    public Skeleton Skeleton { get; }
    public Label Multiplier { get; }

    public HappyHoursEvent.AnimationData Sequence => new() { skeletonGraphic = Skeleton, animationsSequence = ["Appear", "Idle"] };
}
