using Engine;

/// <summary>
/// The numbers and colours that the game reads anew whenever it needs them, so that the developer panels can change them
/// while it runs. Nothing here is saved.
/// </summary>
public sealed class CheatOverrides
{
    public bool UIVisible { get; set; }

    // Null means no override.
    public Color? UITextColor { get; set; }
    public Color? SkyboxColor1 { get; set; }
    public Color? SkyboxColor2 { get; set; }
    public Color? SkyboxColor3 { get; set; }
    public Color? SkyboxColor4 { get; set; }
    public Color? SkyboxColor5 { get; set; }
    public Color? SkyboxColorFull { get; set; }
    public Color? WaterColor { get; set; }
    public Color BodyColorR { get; set; }
    public Color BodyColorG { get; set; }
    public Color BodyColorB { get; set; }
    public float? SkyboxSpeed { get; set; }

    public float CameraScale { get; set; }
    public float UIScrollerYOffset { get; set; }
    public float UIScrollerScale { get; set; }
    public bool IngameParticlesEnabled { get; set; }

    public float ConnectionBlockMass { get; set; }
    public float RoadBlockMass { get; set; }
    public float CharacterMass { get; set; }
    public float ConnectionFractureAngle { get; set; }
    public bool CharacterFunnyDeadVisuals { get; set; }

    public float LevelChainVieStartPoistionY { get; set; }
    public float LevelChainViewFinalPoistionY { get; set; }
    public float LevelChainViewFinalScale { get; set; }
    public float LevelChainViewDelayBeforeScaleItem { get; set; }
    public float LevelChainViewScaleItem { get; set; }
    public float LevelChainViewScalingItemTime { get; set; }
    public float LevelChainViewDefaultScalingItemValue { get; set; }
    public float LevelChainViewDefaultScalingItemTime { get; set; }
    public Color LevelChainViewDefaultScalingColorMask { get; set; }
    public float LevelChainViewHidingTapToStartTime { get; set; }
    public float LevelChainViewShowingTapToStartTime { get; set; }

    public bool FullResetBrigde { get; set; }

    /// <summary>The fall animation's variant; null for a random one.</summary>
    public int? FallVariantOverride { get; set; }

    public bool IsSpeedUpWalkingAvailable { get; set; }
    public float SpeedUpValue { get; set; }

    /// <summary>Restores every value from the A/B data or its built-in default.</summary>
    public void Reset()
    {
        var tuning = Env.Instance.ABTestData;
        UIVisible = true;
        UITextColor = null;
        SkyboxColor1 = null;
        SkyboxColor2 = null;
        SkyboxColor3 = null;
        SkyboxColor4 = null;
        SkyboxColor5 = null;
        SkyboxColorFull = null;
        WaterColor = null;
        BodyColorR = Color.Red;
        BodyColorG = Color.Green;
        BodyColorB = Color.Blue;
        SkyboxSpeed = null;

        CameraScale = 1;
        UIScrollerScale = 1;
        UIScrollerYOffset = 0;
        IngameParticlesEnabled = true;

        ConnectionBlockMass = tuning.connectionBlockMass;
        RoadBlockMass = tuning.roadBlockMass;
        CharacterMass = tuning.characterMassScaler;
        ConnectionFractureAngle = tuning.connectionFractureAngle;
        CharacterFunnyDeadVisuals = tuning.characterFunnyDeadVisuals;

        LevelChainVieStartPoistionY = -498.9976f;
        LevelChainViewFinalPoistionY = -460.6088f;
        LevelChainViewFinalScale = 1.115207f;
        LevelChainViewDelayBeforeScaleItem = .1286027f;
        LevelChainViewScaleItem = 1.352375f;
        LevelChainViewScalingItemTime = .1102896f;
        LevelChainViewDefaultScalingItemValue = 1.2f;
        LevelChainViewDefaultScalingItemTime = .7763214f;
        LevelChainViewDefaultScalingColorMask = Color.Bytes(255, 209, 3);
        LevelChainViewHidingTapToStartTime = .3f;
        LevelChainViewShowingTapToStartTime = .3f;

        FullResetBrigde = tuning.fullRestoreConstructionOnReplay;
        FallVariantOverride = null;
        IsSpeedUpWalkingAvailable = true;
        SpeedUpValue = 2.5f;
    }
}
