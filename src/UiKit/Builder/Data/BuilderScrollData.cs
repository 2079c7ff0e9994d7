using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The tuning of the builder camera's drag and fling.</summary>
[Authored]
public sealed class BuilderScrollData
{
    [Authored] float widthSensitivity, inertia, inertiaStopSpeed;

    /// <summary>World units for a drag across the viewport's width.</summary>
    public float WidthSensitivity => widthSensitivity;

    /// <summary>The share of a fling's speed that is left after one second.</summary>
    public float Inertia => inertia;

    /// <summary>The speed at which a fling stops, in viewport units a second.</summary>
    public float InertiaStopSpeed => inertiaStopSpeed;
}
