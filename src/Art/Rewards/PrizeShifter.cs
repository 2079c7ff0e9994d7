using Engine;
using Engine.Interface;

namespace Art.Rewards;

/// <summary>
/// Shrinks a prize's image and moves it aside while an amount is shown with it: a coin needs less room than a costume.
/// </summary>
public sealed class PrizeShifter : Component
{
    [Authored] public SceneObject For { get; set; } = null!;

    [Authored] public float Scale { get; set; } = .7f;

    [Authored] public Vector2 Shift { get; set; }

    bool isAside;

    protected override void OnLateFrame()
    {
        if (For.IsActive == isAside) return;
        isAside = !isAside;
        Transform.LocalScale = new(isAside ? Scale : 1);
        ((RectTransform)Transform).AnchoredPosition += isAside ? Shift : -Shift;
    }
}
