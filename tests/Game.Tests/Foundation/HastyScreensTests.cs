/*
 * Fires ten thousand random show, hide and wait steps at the UI manager, then closes everything
 * and compares counts. Each shown item reports to a `Witness`, which counts beginnings and endings
 * in the test's fields, and these must match. Callbacks of `Hide` are counted separately, against
 * what was open when the call was made.
 */
using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Game.Tests.Foundation;

/// <summary>All screens and popups of the game, asked for in a hurry and in any order.</summary>
public sealed class HastyScreensTests : WorldTest
{
    int begun, ended;

    [Fact]
    public void TenThousandRequestsLoseNothing()
    {
        MainScene.Start();
        Play(1);
        var ui = Services.GetRequiredService<IUiManager>();
        // Several states may share a prefab, so the first one's settings stand for it. The two
        // popups added below need settings of their own.
        var settings = ((FlowSequencer)Env.Instance.SDKFlow).States.Where(static state => state.PrefabAlias != null)
            .GroupBy(static state => state.PrefabAlias!)
            .ToDictionary(static states => states.Key, static states => states.First().Settings);
        settings["RateUsRewarded"] = new RateUsRewardedPopupSettings();
        var coins = Reward.CreateCurrencyReward(5, Assets.Load<Sprite>("icons/coin"), "coins", "");
        settings["Unlock"] = new PopupUnlockSettings { Reward = coins };
        var types = new[] { UiItemTemplate.Popups, UiItemTemplate.Screens }
            .SelectMany(static folder => Assets.In(folder).Select(path => path[folder.Length..])).ToList();
        // Guards against an empty asset folder, with which the test would prove little.
        Assert.True(types.Count >= 8);

        // A fixed seed repeats the same sequence, so a failure can be reproduced.
        var random = new Random(5);
        int expected = 0, told = 0;
        for (int i = 0; i < 10_000; i++)
        {
            string type = types[random.Next(types.Count)];
            // Worked out before the request, because hiding changes the answer.
            bool isOpen = ui.PopupManager.ActiveItems.Exists(item => item.ItemType == type)
                || ui.ScreenManager.GetActiveScreen<UiScreen>()?.ItemType == type;
            // Half of the steps show, a quarter hide, and a quarter let 1 to 7 frames pass, often
            // too few for an animation to finish.
            switch (random.Next(4))
            {
                case 0 or 1:
                    ui.Show(type, settings.GetValueOrDefault(type), new Witness(this));
                    break;
                case 2:
                    if (isOpen) expected++;
                    ui.Hide(type, null, () => told++);
                    break;
                default:
                    Play(random.Next(1, 8) / 60f);
                    break;
            }
        }
        // One round may not be enough, as closing an item can let a waiting one appear. These
        // calls pass no callback, so `told` gains only from the loop above.
        for (int i = 0; i < 5; i++)
        {
            foreach (string type in types) ui.Hide(type, null, null);
            Play(1);
        }
        Assert.True(begun > 1000);
        Assert.Equal(begun, ended);
        Assert.Equal(expected, told);
        Assert.Empty(ui.PopupManager.ActiveItems);
        Assert.False(ui.ScreenManager.IsAnyItemsShown || ui.PopupManager.IsAnyItemsShown);
    }

    sealed class Witness(HastyScreensTests test) : IScreenStateEvents
    {
        public event Action? OnShow, OnHide;

        public void Show()
        {
            test.begun++;
            OnShow?.Invoke();
        }

        public void Hide()
        {
            test.ended++;
            OnHide?.Invoke();
        }
    }
}
