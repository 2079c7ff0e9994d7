using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The parts of the button that upgrades one object.</summary>
public sealed class BuyController : Component
{
    [Authored] public Animator controllerAnimator = null!;
    [Authored] public Button controllerButton = null!;
    [Authored] public Image fillImage = null!;
    [Authored] public Label progressText = null!;

    /// <summary>The tutorial's finger.</summary>
    [Authored] public SceneObject tutorialRoot = null!;
}
