using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Colours the shadow that shows where a block would land.</summary>
public sealed class ShadowSwitcher : Component
{
    /// <summary>One, or one for the older look of blocks and one for the newer.</summary>
    [Authored] public List<Material> materials = [];
    Material? currentMaterial;

    public void SetColor(Color color)
    {
        Prepare();
        currentMaterial?.SetColor("_HighlightColor", color);
    }

    protected override void OnStarted() => Prepare();

    void Prepare()
    {
        if (currentMaterial is not null || materials.Count == 0) return;
        bool isOld = materials.Count == 1 || Env.Instance.ABTestData.useOldConnections;
        currentMaterial = new(materials[isOld ? 0 : 1]);
        foreach (var part in GetComponentsInChildren<Renderable>(includeInactive: true)) part.Material = currentMaterial;
    }
}
