/*
 * Puts the game's popups and screens through a stress run and a second showing, outside the flow
 * that normally opens them. The constructor collects the template names and the settings each one
 * needs, and both tests pass these on to shared helpers.
 */
using Engine;
using Engine.Rendering;
using Game.Tests.Metagame.Rewards;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Game.Tests.Foundation;

/// <summary>All screens and popups of the game, without its flow.</summary>
public sealed class ScreenStressTests : BoothTest
{
    readonly Dictionary<string, IScreenSettings?> settings;
    readonly List<string> types;

    public ScreenStressTests()
    {
        // Several states may use the same prefab, and the settings of the first one stand for all
        // of them.
        settings = ((FlowSequencer)Env.Instance.SDKFlow).States.Where(static state => state.PrefabAlias != null)
            .GroupBy(static state => state.PrefabAlias!)
            .ToDictionary(static states => states.Key, static states => states.First().Settings);
        // These three get settings of their own here, in place of anything the flow holds for
        // them.
        settings["RateUsRewarded"] = new RateUsRewardedPopupSettings();
        var coins = Reward.CreateCurrencyReward(5, Assets.Load<Sprite>("icons/coin"), "coins", "");
        settings["Unlock"] = new PopupUnlockSettings { Reward = coins };
        settings["ResultItemUnlock"] = new ResultItemUnlockSettings { Reward = coins };
        // The pack's popups and the screens outside this flow need a host of their own.
        var pack = typeof(Modules.UiKit.FlowKit.Tessel.CongratulationPopup).Assembly;
        var popups = TypesIn(UiItemTemplate.Popups)
            .Where(type => Assets.Load<UiPopup>(UiItemTemplate.Popups + type)!.GetType().Assembly != pack);
        types = popups.Concat(TypesIn(UiItemTemplate.Screens).Where(settings.ContainsKey)).ToList();
        // An empty or short list would let both tests pass without checking much.
        Assert.True(types.Count >= 8);

        // Cutting the folder off an asset path leaves the template's name, which serves as its
        // type.
        static IEnumerable<string> TypesIn(string folder) => Assets.In(folder).Select(path => path[folder.Length..]);
    }

    static IUiManager Ui => Services.GetRequiredService<IUiManager>();

    [Fact]
    public void TenThousandRequestsLoseNothing() => UiStress.Run(World, Ui, types, settings.GetValueOrDefault);

    [Fact]
    public void EachComesBackAsItFirstCame()
    {
        // A type without an entry is shown with null settings.
        foreach (string type in types) SecondShowing.Check(Ui, type, settings.GetValueOrDefault(type));
    }
}
