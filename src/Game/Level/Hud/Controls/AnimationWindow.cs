using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>One choice window of a goblin scene.</summary>
public sealed class AnimationWindow : Component, IPointerDown, IPointerClick
{
    [Authored] public Image image = null!;

    int number;

    /// <param name="number">The choice that the window stands for.</param>
    /// <param name="texture">Its icon.</param>
    public void Init(int number, Texture texture)
    {
        this.number = number;
        image.Sprite = new(texture);
    }

    public void OnPointerDown(PointerEvent e) => Env.Instance.Taptic.Make(HapticPreset.LightImpact);

    public void OnPointerClick(PointerEvent e) => GetComponentInParent<FinalSceneGoblinUI>()?.Choose(number);
}
