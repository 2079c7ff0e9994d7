using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Metagame;

/// <summary>Fits the camp into the room that the lobby's controls leave free, whatever shape the window has.</summary>
public sealed class LobbyFraming : Component
{
    // On the canvas: what the bars at the top and at the bottom take, and how high the camp is at its full size.
    const float Above = 165, Below = 290, CampHeight = 700;

    /// <summary>World units of a canvas unit where there is room enough, and the middle of the camp.</summary>
    const float FullScale = 6.3f / Canvas.Width, Middle = .75f;

    [Authored] public Camera looking = null!;

    protected override void OnEnabled() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        float height = Canvas.ScreenSize.Y, free = height - Above - Below;
        float scale = FullScale * MathF.Max(1, CampHeight / free), size = height / 2 * scale;
        if (looking.Size == size) return;
        looking.Size = size;
        Transform.LocalPosition = new(0, Middle - (Below + free / 2 - height / 2) * scale, 0);
    }
}
