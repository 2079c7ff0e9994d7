using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// Registers the templates of the HUD over a level and of the screen after a lost one. See also <see cref="PackScreens"/>.
/// </summary>
sealed class LevelScreensContent : ContentModule
{
    public const string InGameTemplate = "Pack/Ingame", StageDot = "Pack/StageDot";

    public override void Register()
    {
        Assets.Register(InGameTemplate,
            static () => UiItemTemplate.Screen<TesselInGameScreen>(UiScreenType.Ingame, LevelHudTemplate.Build).SceneObject);
        Assets.Register(StageDot, LevelHudTemplate.MakeStageDot);
        UiItemTemplate.RegisterScreen<LoseScreen>(UiScreenType.Lose, LoseTemplate.Build);
    }
}
