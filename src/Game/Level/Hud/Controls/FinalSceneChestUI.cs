using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Waits for a tap while a hand points at the chest.</summary>
public sealed class FinalSceneChestUI : Component, IPointerDown
{
    [Authored] public SceneObject tapOnChest = null!;

    /// <summary>Tells those who waited before the tap, and forgets them.</summary>
    public event Action? OnClick;

    public void ShowTapGuide(Vector2 position)
    {
        tapOnChest.Transform.Position = new(position, 0);
        tapOnChest.SetActive(true);
    }

    public void OnPointerDown(PointerEvent e)
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        var waiting = OnClick;
        OnClick = null;
        waiting?.Invoke();
    }
}
