using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Stacks its children upwards, a storey each, whenever it is enabled: their places until a pager lays them out.</summary>
public sealed class RoomLayoutHelper : Component
{
    /// <summary>Added to the height of the stack, in canvas units: a little more than half a room.</summary>
    public const float ScrollOffset = -CottageTemplate.Storey * 8 / 15;

    public static readonly Vector2 MiddleLowPivot = new(.5f, 0), DefaultRoomSize = new(Canvas.Width, CottageTemplate.Storey);

    /// <summary>Sizes its own rectangle for a number of rooms.</summary>
    public void CheckMainContentLayout(int roomsCount) =>
        Place((RectTransform)Transform, 0, DefaultRoomSize.Y * roomsCount + ScrollOffset);

    protected override void OnEnabled()
    {
        for (int i = 0; i < Transform.Children.Count; i++)
            if (Transform.Children[i] is RectTransform room) Place(room, DefaultRoomSize.Y * i, DefaultRoomSize.Y);
    }

    static void Place(RectTransform rect, float y, float height)
    {
        rect.Pivot = MiddleLowPivot;
        rect.At(MiddleLowPivot, 0, y, DefaultRoomSize.X, height);
    }
}
