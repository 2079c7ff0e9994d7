/// <summary>The path of one pointer: its screen positions with their times.</summary>
public sealed class TouchInfo
{
    public List<FingerPositionInfo> fingerPositionsInfo = [];

    public readonly record struct FingerPositionInfo(Vector2 position, float time);
}
