/// <summary>The way of one finger.</summary>
public sealed class TouchInfo
{
    public List<FingerPositionInfo> fingerPositionsInfo = [];

    public readonly record struct FingerPositionInfo(Vector2 position, float time);
}
