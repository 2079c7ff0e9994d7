using Engine;
using Engine.Animation;

namespace Gameplay;

/// <summary>Starts the idle animation of a group of characters at a random point, drawn anew each time it is enabled.</summary>
public sealed class GoblinShackAniamtionOffseter : Component
{
    static readonly int Offset = Animator.IdOf("AnimationOffset");

    [Authored] public Animator[] characterAnimators = [];

    protected override void OnEnabled()
    {
        float offset = GameRandom.Value;
        foreach (var animator in characterAnimators) animator.SetNumber(Offset, offset);
    }
}
