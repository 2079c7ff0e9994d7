using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Overlay that waits for a tap while a hand points at the chest.</summary>
public sealed class FinalSceneChestUI : Component, IPointerDown
{
    [Authored] public SceneObject tapOnChest = null!;

    /// <summary>Raised by a tap, which also removes all handlers.</summary>
    public event Action? OnClick;

    public void ShowTapGuide(Vector2 position)
    {
        tapOnChest.Transform.Position = new(position, 0);
        tapOnChest.SetActive(true);
    }

    public void OnPointerDown(PointerEvent e)
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        var handlers = OnClick;
        OnClick = null;
        handlers?.Invoke();
    }
}
