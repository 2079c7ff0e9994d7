using Engine;

namespace Modules.UiKit.Builder;

/// <summary>How the builder's camera follows the finger.</summary>
[Authored]
public sealed class BuilderScrollData
{
    [Authored] float widthSensitivity, inertia, inertiaStopSpeed;

    /// <summary>Way in the world for a drag over the whole width.</summary>
    public float WidthSensitivity => widthSensitivity;

    /// <summary>Share of the speed that is left after a second.</summary>
    public float Inertia => inertia;
    public float InertiaStopSpeed => inertiaStopSpeed;
}
