using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>How hard a block's connections are strained, and how that shows.</summary>
public partial class ConstructionBlock
{
    // A peak stays visible for a moment instead of flickering with every swing.
    const float TensionKeptPerStep = .97f;
    const float ChipsPause = 2, ChipsLifetime = 3;

    static readonly string[] TensionFieldNames = ["_TensionPointA", "_TensionPointB", "_TensionPointC", "_TensionPointD"];

    readonly List<ConstructionNode> connectedNodes = [];
    List<Material>? materialInstances;
    int starsForThisBlock = 3;
    float cracksPower;
    double nextWoodChipsFXTime;
    bool localChipsAlreadyPlayed;

    /// <summary>From 0 to 1 for each connection point.</summary>
    public float[] ConnectionPointTensions { get; } = new float[4];

    /// <summary>The block's own copies, made when they are first changed.</summary>
    List<Material> MaterialInstances => materialInstances ??= CopyMaterials();

    /// <summary>The nodes of the physical road that hold this block.</summary>
    public IReadOnlyList<ConstructionNode> ConnectedNodes => connectedNodes;

    /// <summary>The tilt in degrees that its nodes compare.</summary>
    public float AngleInNode
    {
        get
        {
            if (HangsLoose) return 0;
            var right = Transform.Right;
            return ConstructionUtils.AngleToHorinzont(new(right.X, right.Y));
        }
    }

    /// <summary>Called once for each physics step.</summary>
    public void SetTension(int connectionIndex, float tension)
    {
        float old = ConnectionPointTensions[connectionIndex];
        float now = ConnectionPointTensions[connectionIndex] = MathF.Max(tension, old * TensionKeptPerStep);
        if (old <= .01f && now >= .01f || old <= .5f && now >= .5f) PlayWoodChips(connectionIndex);
        if (old <= .55f && now >= .55f) PlayLocalChips();
    }

    public float GetMaxTension()
    {
        float max = 0;
        foreach (float tension in ConnectionPointTensions) max = MathF.Max(max, tension);
        return max;
    }

    /// <summary>The tension that lies before someone who walks to the right.</summary>
    public float GetNearestRightConnectionPointTension() =>
        ConnectionPoints.Count == 0 ? 0 : ConnectionPointTensions[ConnectionPoints.Count - 1];

    public void UpdateStarsForThisBlock(int stars) => starsForThisBlock = Math.Min(starsForThisBlock, stars);

    public void ResetVisualTensions()
    {
        ResetTensions();
        UpdateVisualTensions();
    }

    public void ResetTensions()
    {
        Array.Clear(ConnectionPointTensions);
        starsForThisBlock = 3;
    }

    /// <summary>Tells the materials where the block is strained, and how much.</summary>
    public void UpdateVisualTensions()
    {
        cracksPower = cracksPower * .95f + (3 - starsForThisBlock) * .5f * .05f;
        var tensions = ConnectionPointTensions;
        foreach (var material in MaterialInstances)
        {
            for (int i = 0; i < ConnectionPoints.Count && i < TensionFieldNames.Length; i++)
                material.SetVector(TensionFieldNames[i], new(GridToWorldPosition(ConnectionPoints[i]), 0));
            material.SetVector("_TensionPower", new(tensions[0], tensions[1], tensions[2], tensions[3]));
            material.SetFloat("_CracksPower", cracksPower);
        }
    }

    public virtual void ResetConnectedNodesInfo() => connectedNodes.Clear();

    public virtual void OnNodeConnected(ConstructionNode node) => connectedNodes.Add(node);

    public virtual void OnNodeDisconnected(ConstructionNode node) => connectedNodes.Remove(node);

    List<Material> CopyMaterials()
    {
        var copies = new List<Material>();
        foreach (var renderer in GetComponentsInChildren<MeshRenderer>())
        {
            if (renderer.Material == null) continue;
            renderer.Material = new Material(renderer.Material);
            copies.Add(renderer.Material);
        }
        return copies;
    }

    void PlayWoodChips(int connectionIndex)
    {
        if (Time.Real < nextWoodChipsFXTime) return;
        nextWoodChipsFXTime = Time.Real + ChipsPause;
        var place = GridToWorldPosition(ConnectionPoints[connectionIndex]);
        ConstructionUtils.SpawnFX(WoodChipsFX, SceneObject.Layer, place, 1, ChipsLifetime);
        Env.Instance.Sound.CreakWood.Play(place);
    }

    void PlayLocalChips()
    {
        if (localChipsAlreadyPlayed) return;
        localChipsAlreadyPlayed = true;
        var effects = UserCanMove ? WoodenPartFXs : MetallicPartFXs;
        if (effects.Count > 0) ConstructionUtils.PlayEffect(GameRandom.Pick(effects));
    }
}
