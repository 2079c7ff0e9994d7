using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The two screens of the pack whose types the kit has screens for as well. All others are found by their type.</summary>
public static class PackScreens
{
    /// <summary>Lets "Main" and "Ingame" show the pack's screens. Call it before either is first shown.</summary>
    public static void Register(UiScreenManager screens)
    {
        screens.ItemsPrefabs[UiScreenType.Main] = Assets.Load<UiScreen>(EventMenuContent.Template)!;
        screens.ItemsPrefabs[UiScreenType.Ingame] = Assets.Load<UiScreen>(LevelScreensContent.InGameTemplate)!;
    }
}
