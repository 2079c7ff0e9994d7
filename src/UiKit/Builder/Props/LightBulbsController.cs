using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A chain of bulbs along which a pulse runs from left to right. It scales the objects whose names end with "_halo".</summary>
public class LightBulbsController : Component
{
    const string HaloSuffix = "_halo";
    const float PulseScale = 1.6f, PulseTime = 1.6f;

    /// <summary>The share of a pulse by which each bulb is ahead of its left neighbour.</summary>
    const float PhaseStep = .25f;

    Transform[] bulbHalos = [];

    protected override void OnCreated() => bulbHalos = [.. GetComponentsInChildren<Transform>()
        .Where(part => part.Name.EndsWith(HaloSuffix, StringComparison.OrdinalIgnoreCase))
        .OrderBy(halo => Transform.ToLocal(halo.Position).X)];

    protected override void OnEnabled()
    {
        foreach (var (index, halo) in bulbHalos.Index())
        {
            halo.LocalScale = Vector3.One;
            new Sequence().Looped().WithId(this)
                .Append(halo.ScaleTo(PulseScale, PulseTime / 2).Eased(Ease.OutQuad))
                .Append(halo.ScaleTo(1, PulseTime / 2).Eased(Ease.InQuad))
                .StartedAt(index * PhaseStep * PulseTime);
        }
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
