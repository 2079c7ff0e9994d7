using Engine;
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The die. Its number is decided before the throw: the faces are turned, and the animation is always the same.</summary>
public sealed class MonopolyDie : Component
{
    [Authored] public SceneObject diceRoot = null!;
    [Authored] public Animator diceAnimator = null!;
    [Authored] public Transform diceNumbersTransform = null!;
    [Authored] public DieRollData[] rollData = [];

    /// <summary>The triggers of the throws to choose from.</summary>
    [Authored] public string[] RollDiceTriggers = ["Roll"];

    public void SetSideOnTop(int number) => diceNumbersTransform.LocalAngles = FindDiceNumbersRotation(number);

    /// <summary>Euler angles in degrees; zero for a number without an entry.</summary>
    public Vector3 FindDiceNumbersRotation(int number) =>
        Array.Find(rollData, data => data.rollNumber == number)?.diceNumbersRotation ?? Vector3.Zero;

    public void ToggleVisibility(bool isVisible) => diceRoot.SetActive(isVisible);

    /// <summary>Throws the die.</summary>
    public void PlayHideAnimation() => diceAnimator.SetTrigger(RollDiceTriggers[GameRandom.Range(0, RollDiceTriggers.Length)]);

    /// <summary>Takes it off the board.</summary>
    public void PlayRollAnimation() => diceAnimator.SetTrigger("RollHide");

    [Authored]
    public sealed class DieRollData
    {
        public int rollNumber;
        public Vector3 diceNumbersRotation;
    }
}
