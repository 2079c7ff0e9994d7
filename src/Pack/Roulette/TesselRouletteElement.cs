using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A segment of the wheel with a pair of icons for each kind of content, so that each kind can have its own size.</summary>
public class TesselRouletteElement : RouletteElement
{
    /// <summary>The first pair also serves every content type that has none of its own.</summary>
    [Authored] public TesselRouletteElementIcons[] iconsByContentType = [];

    /// <summary>In world space.</summary>
    public virtual Vector3 IconPosition => activeIcon.Transform.Position;

    /// <exception cref="InvalidOperationException">There is no pair of icons.</exception>
    public override void Initialize(RouletteRewardContainer container)
    {
        RouletteRewardContainer = container;
        if (iconsByContentType.Length == 0) throw new InvalidOperationException($"Must be at least one element in  {iconsByContentType}");
        var chosen = Array.FindLast(iconsByContentType, icons => icons.ontentType == container.reward.ContentType) ?? iconsByContentType[0];
        foreach (var icons in iconsByContentType)
        {
            icons.activeIcon.SceneObject.SetActive(icons == chosen);
            icons.claimedIcon.SceneObject.SetActive(icons == chosen);
        }
        activeIcon = chosen.activeIcon;
        claimedIcon = chosen.claimedIcon;
        base.Initialize(container);
        claimedIcon.Sprite ??= activeIcon.Sprite;
    }
}

[Authored]
public sealed class TesselRouletteElementIcons
{
    /// <summary>The content type that they are for; empty for a currency.</summary>
    public string ontentType = "";
    public Image activeIcon = null!, claimedIcon = null!;
}
