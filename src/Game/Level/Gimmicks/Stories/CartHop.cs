using Engine;

namespace Gameplay;

/// <summary>
/// Lets a cart's model hop after its parent when that jumps to another place. The cart waits behind the hero while there is
/// no road, and stands ahead of him as soon as there is one.
/// </summary>
public sealed class CartHop : Component
{
    /// <summary>A move of more than this in one frame is a jump; a ride is never so fast.</summary>
    const float MinJump = 1.5f;

    /// <summary>Longer jumps lead to another stage, out of sight.</summary>
    const float MaxJump = 4;

    /// <summary>The hop's length in real seconds, and its height in units, which clears the hero's hat on a tall vehicle.</summary>
    const float Duration = .5f, Height = 3.1f;

    Vector3? lastPosition;
    Vector3 startOffset, offset;
    float progress = 1;

    protected override void OnLateFrame()
    {
        var position = Transform.Parent!.Position;
        if (lastPosition is { } last && Vector3.Distance(last, position) is > MinJump and < MaxJump)
        {
            startOffset = offset + last - position;
            progress = 0;
        }
        lastPosition = position;
        if (progress >= 1) return;
        progress = MathF.Min(progress + Time.UnscaledDelta / Duration, 1);
        // It rises first and crosses over him at the top, or it would brush the side of his hat.
        float left = 1 - Ease.InOutCubic.Evaluate(progress);
        offset = startOffset * left + Vector3.UnitY * (4 * Height * progress * (1 - progress));
        Transform.Position = position + offset;
    }
}
