using Engine;

namespace Gameplay.Construction;

/// <summary>The tension at a block's connection points, and what shows it: shader parameters, chips and creaks.</summary>
sealed class BlockTension(ConstructionBlock block, BlockVisual visual)
{
    /// <summary>The grade of an undamaged block.</summary>
    public const int MaxStars = 3;

    /// <summary>A peak decays by this factor, so that it stays visible instead of flickering with every swing.</summary>
    const float KeptPerStep = .97f;

    /// <summary>Rising past either of the first two throws chips at the joint; past the third, once, at the block.</summary>
    const float FirstChipsLevel = .01f, SecondChipsLevel = .5f, LocalChipsLevel = .55f;

    /// <summary>In real seconds.</summary>
    const float ChipsPause = 2, ChipsLifetime = 3;

    /// <summary>The cracks' strength for each lost star, and the share of the way to it that they go in a frame.</summary>
    const float CracksPerStar = .5f, CracksEasing = .05f;

    static readonly string[] tensionFieldNames = ["_TensionPointA", "_TensionPointB", "_TensionPointC", "_TensionPointD"];

    int stars = MaxStars;
    float cracksPower;
    double nextWoodChipsTime;
    bool hasPlayedLocalChips;

    /// <summary>From 0 to 1 for each connection point.</summary>
    public float[] Values { get; } = new float[tensionFieldNames.Length];

    public float Max
    {
        get
        {
            float max = 0;
            foreach (float value in Values) max = MathF.Max(max, value);
            return max;
        }
    }

    public void Set(int connectionIndex, float tension)
    {
        float old = Values[connectionIndex], now = MathF.Max(tension, old * KeptPerStep);
        Values[connectionIndex] = now;
        if (RisesPast(FirstChipsLevel) || RisesPast(SecondChipsLevel)) PlayWoodChips(connectionIndex);
        if (RisesPast(LocalChipsLevel)) PlayLocalChips();

        bool RisesPast(float level) => old <= level && now >= level;
    }

    public void LowerStars(int grade) => stars = Math.Min(stars, grade);

    public void Reset()
    {
        Array.Clear(Values);
        stars = MaxStars;
    }

    /// <summary>Writes the shader parameters.</summary>
    public void Show()
    {
        cracksPower = float.Lerp(cracksPower, (MaxStars - stars) * CracksPerStar, CracksEasing);
        foreach (var material in visual.MaterialInstances)
        {
            for (int i = 0; i < block.ConnectionPoints.Count && i < tensionFieldNames.Length; i++)
                material.SetVector(tensionFieldNames[i], new(PositionOf(i), 0));
            material.SetVector("_TensionPower", new Vector4(Values));
            material.SetFloat("_CracksPower", cracksPower);
        }
    }

    Vector3 PositionOf(int connectionIndex) => block.GridToWorldPosition(block.ConnectionPoints[connectionIndex]);

    void PlayWoodChips(int connectionIndex)
    {
        if (Time.Real < nextWoodChipsTime) return;
        nextWoodChipsTime = Time.Real + ChipsPause;
        var position = PositionOf(connectionIndex);
        ConstructionUtils.SpawnFX(block.WoodChipsFX, block.SceneObject.Layer, position, scale: 1, ChipsLifetime);
        Env.Instance.Sound.CreakWood.Play(position);
    }

    void PlayLocalChips()
    {
        if (hasPlayedLocalChips) return;
        hasPlayedLocalChips = true;
        var effects = block.UserCanMove ? block.WoodenPartFXs : block.MetallicPartFXs;
        if (effects.Count > 0) ConstructionUtils.PlayEffect(GameRandom.Pick(effects));
    }
}
