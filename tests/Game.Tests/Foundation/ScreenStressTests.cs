using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Game.Tests.Foundation;

/// <summary>All screens and popups of the game, requested rapidly and in random order.</summary>
public sealed class ScreenStressTests : WorldTest
{
    [Fact]
    public void TenThousandRequestsLoseNothing()
    {
        MainScene.Start();
        Play(1);
        var ui = Services.GetRequiredService<IUiManager>();
        var settings = ((FlowSequencer)Env.Instance.SDKFlow).States.Where(static state => state.PrefabAlias != null)
            .GroupBy(static state => state.PrefabAlias!)
            .ToDictionary(static states => states.Key, static states => states.First().Settings);
        settings["RateUsRewarded"] = new RateUsRewardedPopupSettings();
        var coins = Reward.CreateCurrencyReward(5, Assets.Load<Sprite>("icons/coin"), "coins", "");
        settings["Unlock"] = new PopupUnlockSettings { Reward = coins };
        settings["ResultItemUnlock"] = new ResultItemUnlockSettings { Reward = coins };
        // The pack's popups and the screens outside this flow need a host of their own.
        var pack = typeof(Modules.UiKit.FlowKit.Tessel.CongratulationPopup).Assembly;
        var popups = TypesIn(UiItemTemplate.Popups)
            .Where(type => Assets.Load<UiPopup>(UiItemTemplate.Popups + type)!.GetType().Assembly != pack);
        var types = popups.Concat(TypesIn(UiItemTemplate.Screens).Where(settings.ContainsKey)).ToList();
        Assert.True(types.Count >= 8);
        UiStress.Run(World, ui, types, settings.GetValueOrDefault);

        static IEnumerable<string> TypesIn(string folder) => Assets.In(folder).Select(path => path[folder.Length..]);
    }
}
