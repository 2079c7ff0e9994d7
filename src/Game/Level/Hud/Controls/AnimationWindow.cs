using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>One of the pictures that the player chooses the final scene by.</summary>
public sealed class AnimationWindow : Component, IPointerDown, IPointerUp
{
    [Authored] public Image image = null!;

    int number;

    /// <param name="number">What the choice is told by.</param>
    /// <param name="texture">Its picture.</param>
    public void Init(int number, Texture texture) => (this.number, image.Sprite) = (number, new(texture));

    public void OnPointerDown(PointerEvent e) => Env.Instance.Taptic.Make(HapticPreset.LightImpact);

    public void OnPointerUp(PointerEvent e) => GetComponentInParent<FinalSceneGoblinUI>()?.Choose(number);
}
