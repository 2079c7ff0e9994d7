using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The trophy shelf. It shows each type at the level that the builder has announced so far.</summary>
public class TrophyRoots : BuilderComponent
{
    const float SpawnVfxLifetime = 2;

    static readonly PerWorld<TrophyRoots?> instance = new(() => null);

    [Authored] public List<TrophyRoot> trophyRoots = [];
    [Authored] public SceneObject spawnVfx = null!;

    readonly Dictionary<string, SceneObject?> trophyObjects = [];

    /// <summary>The one live shelf; null while there is no world.</summary>
    public static TrophyRoots? Instance => instance.Value;

    public TrophyRoot? GetTrophyRoot(string trophyType) => trophyRoots.Find(root => root.trophyType == trophyType);

    public Transform GetCameraAnchor(string trophyType) => GetTrophyRoot(trophyType)!.cameraAnchor;

    /// <summary>Instantiates a type's trophy in its place, at the level shown so far; null if that level has no template.</summary>
    public SceneObject? CreateTrophy(string trophyType, bool isVfxOn)
    {
        if (isVfxOn) PlaySpawnVfx(trophyType);
        var trophies = Service.TrophiesService;
        var template = trophies.GetPrefabTrophy(trophyType, trophies.GetLevelTrophyInLobby(trophyType));
        return template == null ? null : Instantiate(template, GetTrophyRoot(trophyType)!.objectAnchor);
    }

    public void PlaySpawnVfx(string trophyType) =>
        Destroy(Instantiate(spawnVfx, GetTrophyRoot(trophyType)!.objectAnchor), SpawnVfxLifetime);

    /// <summary>Puts a trophy on the shelf in place of the type's current one. It keeps its world pose.</summary>
    public void ReplaceTrophy(string trophyType, SceneObject trophyGo)
    {
        var current = trophyObjects.GetValueOrDefault(trophyType);
        if (current == trophyGo) return;
        Destroy(current);
        trophyObjects[trophyType] = trophyGo;
        var root = GetTrophyRoot(trophyType)!;
        trophyGo.Transform.SetParent(root.objectAnchor);
        root.builderFreeLookTargetGo.SetActive(true);
    }

    protected override void OnCreated()
    {
        if (Instance != null) throw new InvalidOperationException("There is a trophy shelf already.");
        instance.Value = this;
        foreach (string type in BuilderData.Instance.TrophyTypes)
        {
            var trophy = Service.TrophiesService.GetLevelTrophyInLobby(type) > 0 ? CreateTrophy(type, isVfxOn: false) : null;
            trophyObjects[type] = trophy;
            GetTrophyRoot(type)!.builderFreeLookTargetGo.SetActive(trophy != null);
        }
    }

    protected override void OnDestroyed()
    {
        if (!ReferenceEquals(Instance, this)) throw new InvalidOperationException("This is not the live trophy shelf.");
        instance.Value = null;
    }
}
