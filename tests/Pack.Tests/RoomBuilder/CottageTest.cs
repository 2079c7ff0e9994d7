using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel.Builder;
using Showcases;

namespace Pack.Tests;

/// <summary>Base of tests that play the cottage with a save folder, and restart it.</summary>
public abstract class CottageTest : SavedGameTest
{
    protected static readonly DateTime FirstDay = new(2030, 5, 6, 12, 0, 0, DateTimeKind.Utc);

    protected CottageTest() => Start(FirstDay, null);

    protected PackHost Host { get; private set; } = null!;

    protected IBuilderService Builder { get; private set; } = null!;

    protected FakeAdvertisingManager Ads { get; private set; } = null!;

    protected UiBuilderScreen Cottage => Host.Ui.ScreenManager.GetActiveScreen<UiBuilderScreen>()!;

    protected void Restart(DateTime deviceClock, Action? editSave = null)
    {
        Kill();
        Start(deviceClock, editSave);
    }

    protected void Visit(BuilderEnterType enterType = BuilderEnterType.FreeLook)
    {
        Host.Ui.Show(UiScreenType.Builder2D, new BuilderScreenSettings { EnterType = enterType }, null);
        Play(1.5f);
    }

    protected void Leave() => Press(Cottage.closeButton!);

    /// <summary>A hidden or disabled button ignores it.</summary>
    protected static void Press(Button button) => button.SendClick();

    protected void Hammer(int room, int thing, int blows = 1)
    {
        var button = Cottage.builderRooms[room].upgradableObjects[thing].animationHandler.buyController.controllerButton;
        for (int i = 0; i < blows; i++) Press(button);
    }

    /// <summary>Gives and spends all the hammers that a room needs. Its reward's popup stays open.</summary>
    protected void Furnish(int room)
    {
        foreach (var (index, thing) in Cottage.builderRooms[room].upgradableObjects.Index())
        {
            int missing = thing.NeedUpgrades - thing.CurrentUpgrades;
            Host.Add("Hammers", missing);
            Hammer(room, index, missing);
        }
    }

    protected void ClosePopup()
    {
        Host.Ui.PopupManager.HideCurrent(null, null);
        Play(1);
    }

    protected void Collect()
    {
        Press(Cottage.rewardProposal.claimButton);
        Play(2);
    }

    void Start(DateTime deviceClock, Action? editSave)
    {
        Time.UtcNow = deviceClock;
        OpenSave();
        editSave?.Invoke();
        Host = new PackHost(() => Ads = FakeAdvertisingManager.Install());
        Builder = CottageHost.Start(Host);
    }
}
