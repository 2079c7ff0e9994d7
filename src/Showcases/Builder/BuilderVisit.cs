using System.Collections;
using Engine;
using Modules.General.HelperClasses;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases.Robots;

namespace Showcases;

/// <summary>Takes a prepared save into the real builder of the real game, for showcases, tests and benchmarks.</summary>
public static class BuilderVisit
{
    /// <summary>Starts the game as a returning player's, and enters a flow state as soon as the lobby is shown.</summary>
    /// <param name="prepare">Runs just before that.</param>
    public static void Start(string state, Action? prepare = null)
    {
        ScriptedGame.StartInLobby();
        ScriptedGame.Run(EnterFromLobby(state, prepare));
    }

    /// <summary>Opens the builder from the lobby: in free look as its button does, or for the unlock shows as a won level does.</summary>
    public static void Enter(string state)
    {
        if (state == State.BuilderFreeLook) Env.Instance.SDKFlow.ExecuteTransition(Transition.ToBuilder);
        else Env.Instance.SDKFlow.SetState(state);
    }

    /// <summary>Stores that the first visit is over, and that the first items are built, each in another look than the last.</summary>
    public static void StoreBuildings(int count)
    {
        FunFairWelcomeSplashscreen.alreadyShown = true;
        CustomPlayerPrefs.SetInt(CustomBuilderCameraController.FirstShowingKey, 1);
        var locations = PartsOfWorld<ItemGroup>().ToDictionary(group => group.ItemId, LocationOf);
        foreach (var (i, item) in BuilderData.Instance.ItemsUnlockOrder.Take(count).Index())
        {
            new ItemsUnlockStorage().UnlockVariantId(item.Id, item.Variants[i % item.Variants.Count].VariantId);
            new LocationsUnlockStorage().UnlockLocation(locations[item.Id]);
        }
    }

    /// <summary>Stores that every building, decor item and trophy stands.</summary>
    public static void StoreFinishedWorld()
    {
        StoreBuildings(int.MaxValue);
        CustomPlayerPrefs.SetBool(BuilderService.TutorialShowedPrefsKey, true);
        var builder = BuilderService.Service!;
        foreach (var item in PartsOfWorld<DecorItem>()) builder.DecorService.UnlockItem(LocationOf(item), item);
        foreach (string type in BuilderData.Instance.TrophyTypes)
        {
            builder.TrophiesService.IncrementLevelTrophy(type);
            builder.TrophiesService.EqualizeLevelTrophy(type);
        }
    }

    static List<T> PartsOfWorld<T>() where T : Component =>
        Assets.Load<SceneObject>(Metagame.FunFairContent.World)!.GetComponentsInChildren<T>(includeInactive: true);

    static string LocationOf(Component part) => part.GetComponentInParent<LocationController>(includeInactive: true)!.LocationId;

    static IEnumerator EnterFromLobby(string state, Action? prepare)
    {
        while (!ScriptedGame.IsInLobby || Env.Instance.Loader != null) yield return null;
        prepare?.Invoke();
        Enter(state);
    }
}
