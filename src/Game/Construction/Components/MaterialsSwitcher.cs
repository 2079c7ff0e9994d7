using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Switches an object's mesh, material and scale between a few sets.</summary>
public sealed class MaterialsSwitcher : Component
{
    public enum SetID { NoChange, Set1, Set2, Set3, Set4, Set5, Set6 }

    [Authored]
    public sealed class MaterialsSet
    {
        public SetID SetID;

        /// <summary>One for each submesh. Meshes have only one, so the first counts; an empty list leaves the material as it is.</summary>
        public List<Material> Materials = [];
        public MeshShape? Mesh;
        public bool NeedCustomScale;
        public Vector3 CustomScale = Vector3.One;
    }

    /// <summary>The first list is used while <see cref="AbTestData.useOldConnections"/> is on.</summary>
    [Authored] public List<MaterialsSet> OldSets = [], Sets = [];
    [Authored] public SetID SetOnStart;
    [Authored] public bool ApplyForAllChildren;

    SetID currentSet;

    public void SetSet(SetID setID)
    {
        if (setID == SetID.NoChange || setID == currentSet) return;
        currentSet = setID;
        if (GetSetByID(setID) is not { } set)
        {
            Log.Error($"Can not find set with ID: {setID}", this);
            return;
        }
        if (set.NeedCustomScale) Transform.LocalScale = set.CustomScale;
        if (set.Mesh != null && GetComponent<MeshRenderer>() is { } own) own.Mesh = set.Mesh;
        if (set.Materials is not [var material, ..]) return;
        if (!ApplyForAllChildren) GetComponent<MeshRenderer>()?.Material = material;
        else foreach (var part in GetComponentsInChildren<MeshRenderer>(includeInactive: true)) part.Material = material;
    }

    public MaterialsSet? GetSetByID(SetID setID) =>
        (Env.Instance?.ABTestData?.useOldConnections != false ? OldSets : Sets).Find(set => set.SetID == setID);

    protected override void OnStarted() => SetSet(SetOnStart);
}
