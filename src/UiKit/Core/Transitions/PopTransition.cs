using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The transition of windows, in unscaled time: the window scales in or out while the backdrop fades.</summary>
public sealed class PopTransition : UiItemTransition, ICheckedInTemplate
{
    const float DimTime = .18f;

    [Authored] public RectTransform window = null!;

    /// <summary>The backdrop that darkens the game.</summary>
    [Authored] public Graphic dim = null!;

    public override void PlayShowTransition()
    {
        Stop();
        Dim(0, 1, DimTime);
        window.PopIn().OnComplete(OnShown);
    }

    public override void PlayHideTransition()
    {
        Stop();
        Dim(dim.Alpha, 0, Motion.LeaveTime);
        window.PopOut().OnComplete(OnHidden);
    }

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (GetComponentInChildren<EscapeButton>(includeInactive: true) == null)
            report(nameof(window), "Escape doesn't close it. Add an EscapeButton to the button that leaves it.");
    }

    protected override void OnDisabled()
    {
        Stop();
        // The next Initialize may place things in world space, which a shrunk window would magnify.
        window.LocalScale = Vector3.One;
    }

    void Dim(float from, float to, float seconds)
    {
        dim.Alpha = from;
        dim.FadeTo(to, seconds).Unscaled();
    }

    void Stop()
    {
        Tweens.Kill(window);
        Tweens.Kill(dim);
    }
}
