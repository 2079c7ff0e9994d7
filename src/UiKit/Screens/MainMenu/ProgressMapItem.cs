using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>One marker of a <see cref="ProgressMap"/>.</summary>
public sealed class ProgressMapItem : Component
{
    const float RiseTime = .05f, SettleTime = .025f;

    [Authored] public Image? iconImage;

    public void Initialize(Sprite? icon, float animationDelay)
    {
        if (iconImage != null)
        {
            iconImage.Sprite = icon;
            iconImage.Enabled = icon != null;
        }
        var group = SceneObject.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        Transform.LocalScale = Transform.LocalScale with { Y = .8f };
        new Sequence().Wait(animationDelay).Append(Transform.ScaleYTo(1.2f, RiseTime)).Join(group.FadeTo(1, RiseTime))
            .Append(Transform.ScaleYTo(1, SettleTime)).WithId(Transform);
    }

    protected override void OnDestroyed() => Tweens.Kill(Transform);
}
