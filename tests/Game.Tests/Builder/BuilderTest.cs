using Engine;
using Engine.Interface;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases;
using Showcases.Robots;

namespace Game.Tests.Builder;

/// <summary>Base of tests that play the real builder, from the lobby of a player who has had his first visit but built nothing.</summary>
public abstract class BuilderTest : WorldTest
{
    protected BuilderTest()
    {
        ScriptedGame.StartInLobby();
        WaitFor(() => ScriptedGame.IsInLobby);
        Play(1);
        BuilderVisit.StoreBuildings(0);
        Service.Events.OnExit += () => Exits++;
    }

    protected static IBuilderService Service => BuilderService.Service!;
    protected static BuilderUnlockService Unlocks => Service.UnlockService;
    protected static BuilderController Fair => BuilderController.Instance!;
    protected static BuilderScreen Screen => Env.Instance.UIKitScreens.GetActiveScreen<BuilderScreen>()!;
    protected static BuilderUnlockPanel Panel => Screen.unlockPanel;
    protected static int Stars { get => Env.Instance.Inventory.Stars.Count; set => Env.Instance.Inventory.Stars.Count = value; }

    protected int Exits { get; private set; }

    protected static ItemGroup Plot(string itemId) => Fair.QueryItem(itemId)!.itemGroup;

    protected static Transform AnchorOf(string locationId) => Fair.FindLocationController(locationId)!.CameraAnchor;

    protected static IEnumerable<string> ShownVariants(string itemId) =>
        Plot(itemId).variants.Where(variant => variant.gameObject.IsActive).Select(variant => variant.variantId);

    protected static void AssertCameraAt(Transform anchor) => AssertCameraAt(anchor.Position);

    protected static void AssertCameraAt(Vector3 position) => Assert.InRange(Vector3.Distance(position, Fair.CameraRoot.Position), 0, .01f);

    protected static void ShowUnlocks() => BuilderVisit.Enter(State.BuilderUnlock);

    protected void OpenFreeLook()
    {
        BuilderVisit.Enter(State.BuilderFreeLook);
        Play(.1f);
    }

    protected void WaitForPanel() => WaitFor(() => Panel.IsActive && Panel.canvasGroup.Interactable);

    /// <summary>Waits until a button accepts input, and clicks it.</summary>
    protected void Press(Button button)
    {
        WaitFor(() => button.AcceptsInput);
        button.Click();
    }

    /// <summary>Waits for the unlock panel, and pays for a variant.</summary>
    protected void Buy(int index)
    {
        WaitForPanel();
        var cell = Panel.VariantCells[index];
        Press(cell.Variant.UnlockType == ItemUnlockType.Hammers ? cell.GetHammersButton() : cell.GetRewardedVideoButton().rewardButton!);
    }

    /// <summary>Puts the pointer down, moves it evenly for ten frames, and lifts it. All in pixels.</summary>
    protected void Drag(Vector2 from, Vector2 travel)
    {
        const int frames = 10;
        for (int i = 0; i <= frames; i++) Touch(from + travel * i / frames);
        Touch(from + travel, isDown: false);
    }

    protected static Vector2 PixelOf(ItemGroup plot) =>
        Fair.BuilderCamera.WorldToScreen(plot.Transform.Position + Vector3.UnitY).AsVector2();
}
