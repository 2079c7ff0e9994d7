using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Metagame;

/// <summary>The lobby camera's framing: it fits the camp between the bars, for any window shape.</summary>
public sealed class LobbyFraming : Component
{
    // In canvas units.
    const float TopBarHeight = 165, BottomBarHeight = 290, CampHeight = 700;

    /// <summary>World units per canvas unit when there is space enough, and the camp's centre in the world.</summary>
    const float FullScale = 6.3f / Canvas.Width, CampCenterY = .75f;

    [Authored] public Camera camera = null!;

    protected override void OnEnabled() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        float height = Canvas.ScreenSize.Y, free = height - TopBarHeight - BottomBarHeight;
        float scale = FullScale * MathF.Max(1, CampHeight / free), size = height / 2 * scale;
        if (camera.Size == size) return;
        camera.Size = size;
        Transform.LocalPosition = new(0, CampCenterY - (BottomBarHeight + free / 2 - height / 2) * scale, 0);
    }
}
