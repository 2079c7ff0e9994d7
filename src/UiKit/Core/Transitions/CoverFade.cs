using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The fade of a full-screen image, which blocks touches only while it runs.</summary>
static class CoverFade
{
    /// <summary>Completes the running fade of <paramref name="owner"/> first, callback included. The duration is in seconds.</summary>
    public static void Play(Component owner, Image image, float alpha, float duration, Curve curve, Action? callback)
    {
        Tweens.Kill(owner, complete: true);
        image.IsHitTestable = true;
        image.FadeTo(alpha, duration).Eased(curve).WithId(owner).OnComplete(() =>
        {
            image.IsHitTestable = false;
            callback?.Invoke();
        });
    }
}
