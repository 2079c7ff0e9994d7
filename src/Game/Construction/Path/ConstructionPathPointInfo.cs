namespace Gameplay.Construction;

/// <summary>A sample of the road: its position, tilt and tension, and the item under it.</summary>
public readonly struct ConstructionPathPointInfo
{
    public enum State { Connected, Broken }

    /// <summary>A point of a road that is incomplete or has snapped.</summary>
    public ConstructionPathPointInfo(ConstructionItem? constructionItem, Vector2 worldPosition)
    {
        PointState = State.Broken;
        ConstructionItem = constructionItem;
        WorldPosition = worldPosition;
        Tension = 1;
        CharacterSpeedCoeff = 1;
    }

    /// <summary>A point of an intact road, between the two ends of the item that carries it.</summary>
    public ConstructionPathPointInfo(ConstructionItem? constructionItem, Vector2 fromPoint, Vector2 toPoint, Vector2 worldPosition)
    {
        PointState = State.Connected;
        ConstructionItem = constructionItem;
        WorldPosition = worldPosition;
        TiltAngle = ConstructionUtils.AngleToHorinzont(fromPoint, toPoint);
        Tension = (constructionItem as ConstructionBlock)?.GetNearestRightConnectionPointTension() ?? 0;

        // The square root slows the rider down early, before the tension is dangerous.
        var tuning = Env.Instance.ABTestData;
        float blend = MathF.Sqrt(Tension);
        CharacterSpeedCoeff = (1 - blend) * tuning.characterSpeedMultiplierSolidRoad + blend * tuning.characterSpeedMultiplierBreakingRoad;
    }

    public State PointState { get; }

    /// <summary>How near the road is to breaking, from 0 to 1.</summary>
    public float Tension { get; }

    public Vector2 WorldPosition { get; }

    /// <summary>The angle of the road to the x axis, in degrees.</summary>
    public float TiltAngle { get; }

    /// <summary>Null over the gap of a broken road.</summary>
    public ConstructionItem? ConstructionItem { get; }

    /// <summary>The factor on the rider's speed.</summary>
    public float CharacterSpeedCoeff { get; }
}
