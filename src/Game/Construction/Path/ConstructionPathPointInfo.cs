namespace Gameplay.Construction;

/// <summary>What a rider finds at a point of the road.</summary>
public readonly struct ConstructionPathPointInfo
{
    public enum State { Connected, Broken }

    /// <summary>A point of a road that isn't whole.</summary>
    public ConstructionPathPointInfo(ConstructionItem? constructionItem, Vector2 worldPosition)
    {
        PointState = State.Broken;
        ConstructionItem = constructionItem;
        WorldPosition = worldPosition;
        Tension = 1;
        CharacterSpeedCoeff = 1;
    }

    /// <summary>A point between the two ends of the item that carries it.</summary>
    public ConstructionPathPointInfo(ConstructionItem constructionItem, Vector2 fromPoint, Vector2 toPoint, Vector2 worldPosition)
    {
        PointState = State.Connected;
        ConstructionItem = constructionItem;
        WorldPosition = worldPosition;
        TiltAngle = ConstructionUtils.AngleToHorinzont(fromPoint, toPoint);
        Tension = (constructionItem as ConstructionBlock)?.GetNearestRightConnectionPointTension() ?? 0;

        // The root lets him slow down early, before the strain is dangerous.
        var tuning = Env.Instance.ABTestData;
        float worry = MathF.Sqrt(Tension);
        CharacterSpeedCoeff = (1 - worry) * tuning.characterSpeedMultiplierSolidRoad + worry * tuning.characterSpeedMultiplierBreakingRoad;
    }

    public State PointState { get; }

    /// <summary>How near the road is to breaking, from 0 to 1.</summary>
    public float Tension { get; }

    public Vector2 WorldPosition { get; }

    /// <summary>Degrees.</summary>
    public float TiltAngle { get; }

    public ConstructionItem? ConstructionItem { get; }

    public float CharacterSpeedCoeff { get; }
}
