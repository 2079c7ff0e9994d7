using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Colours the shadow that shows where a block would land.</summary>
public sealed class ShadowSwitcher : Component
{
    /// <summary>One material, or two: for <see cref="AbTestData.useOldConnections"/> on and off.</summary>
    [Authored] public List<Material> materials = [];
    Material? currentMaterial;

    public void SetColor(Color color)
    {
        CopyMaterialOnce();
        currentMaterial?.SetColor("_HighlightColor", color);
    }

    protected override void OnStarted() => CopyMaterialOnce();

    void CopyMaterialOnce()
    {
        if (currentMaterial is not null || materials.Count == 0) return;
        bool isOld = materials.Count == 1 || Env.Instance.ABTestData.useOldConnections;
        currentMaterial = new(materials[isOld ? 0 : 1]);
        foreach (var part in GetComponentsInChildren<Renderable>(includeInactive: true)) part.Material = currentMaterial;
    }
}
