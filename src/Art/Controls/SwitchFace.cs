using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A switch whose knob slides between a check mark and a cross.</summary>
public sealed class SwitchFace : Graphic
{
    const float SlideTime = .16f;

    float on = -1;                                  // below 0 until it was seen

    [Authored] public Toggle? Toggle { get; set; }

    /// <summary>The state to show when there is no toggle to follow.</summary>
    public bool IsOn { get; set; }

    float Goal => (Toggle != null ? Toggle.IsOn : IsOn) ? 1 : 0;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        on = -1;
    }

    protected override void OnFrame()
    {
        float goal = Goal, step = Time.UnscaledDelta / SlideTime;
        if (on == goal) return;
        on = on < 0 ? goal : on < goal ? MathF.Min(on + step, goal) : MathF.Max(on - step, goal);
        Repaint();
    }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        float shown = Ease.InOutQuad.Evaluate(on < 0 ? Goal : on);
        float x = area.Center.X, y = area.Center.Y;
        Surfaces.Groove(painter, area);
        if (shown > 0) painter.Box(area, area.Height / 2, Tone.Go.Lip.Fade(shown), Tone.Go.Face.Fade(shown));
        painter.Icon("check", new(x - 24, y), 34, Color.White.Fade(shown));
        painter.Icon("close", new(x + 24, y), 30, Color.White.Fade(.55f * (1 - shown)));
        Bevel.Knob(painter, x - 27 + 54 * shown, y, 56);
    }
}
