/*
 * Creates an overlay that fills the controls canvas, with a skip icon near the top and a hidden
 * lane as the template for streaks. RewindEffect receives these parts and three sets of lane
 * values: quick thin ones, medium ones, and slow tall ones without a random direction.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Builder of the speed-up overlay, which lies between the world and the controls.</summary>
static class HudRewind
{
    const float IconSize = 112, IconY = -226, LaneHeight = 20;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        var overlay = Kit.Filling(canvas, "Rewind");
        // Lets touches through, or the overlay would cut off the background beneath it, where the
        // holding is detected.
        overlay.AddComponent<CanvasGroup>(group => group.BlocksTouches = false);
        var icon = Kit.Icon(overlay, "skip", IconSize);
        icon.Rect.At(Anchors.Top, 0, IconY);
        var lane = Kit.Panel(overlay, PaintLane, name: "Lane").Rect;
        lane.Anchor(new(0, .5f), new(1, .5f));
        // The anchors span the full width, so a width of 0 here means no difference from the
        // overlay's width.
        lane.SizeDelta = new(0, LaneHeight);
        lane.SceneObject.SetActive(false);
        ui.rewindEffect = overlay.AddComponent<RewindEffect>(effect =>
        {
            effect.rewindIcon = icon;
            effect.rewindEffectLanePrefab = lane.AddComponent<RewindEffectLane>();
            effect.laneValues =
            [
                new() { minYPosition = -6, maxYPosition = 6, relativeSpeed = 9, height = 46 },
                new() { minYPosition = -6, maxYPosition = 6, relativeSpeed = 14, height = 12 },
                new() { minYPosition = -7, maxYPosition = 7, relativeSpeed = 5, height = 90, useRandomDirection = false },
            ];
        });
    }

    static void PaintLane(Painter paint) => paint.Box(paint.Area, 0, Color.White.Fade(.16f), Color.White.Fade(.05f));
}
