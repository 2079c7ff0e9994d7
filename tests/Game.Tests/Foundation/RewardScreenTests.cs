/*
 * Shows rewards in the unlock popup and checks that nothing of one reward, neither amount, preview
 * object nor sound, is left over for the next. Show opens the popup with a reward, plays one
 * second and returns the newest active item. The manager hands out the same RewardScreen again
 * after it was hidden, which is why leftovers are possible at all.
 */
using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Sound;
using Modules.UiKit;
using Showcases;

namespace Game.Tests.Foundation;

public sealed class RewardScreenTests : WorldTest
{
    readonly UiManager ui;
    readonly List<string> calls = [];

    public RewardScreenTests() => ui = KitServices.StartUi();

    RewardScreen Show(Reward reward, Action? onHide = null)
    {
        ui.Show(UiPopupType.Unlock, new CustomPopupUnlockSettings(reward) { OnScreenHide = onHide }, null);
        Play(1);
        return (RewardScreen)ui.PopupManager.ActiveItems[^1];
    }

    [Fact]
    public void AnItemAfterCoinsShowsNoOldAmount()
    {
        var coins = Reward.CreateCurrencyReward(120, Assets.Load<Sprite>("icons/coin"), "coins", "");
        var popup = Show(coins, () => calls.Add("hidden"));
        Assert.Equal((true, "120"), (popup.rewardAmountText.SceneObject.ActiveSelf, popup.rewardAmountText.Text));
        popup.buttonExit.Click();
        Play(1);
        Assert.Equal(["hidden"], calls);

        var hat = Template.Make("hat", hat => hat.AddComponent<Hat>());
        Assert.Same(popup, Show(new Reward { PreviewObject = hat }));
        // The popup last showed "120" with a sprite. A reward with only a preview object must hide
        // both.
        Assert.False(popup.rewardAmountText.SceneObject.ActiveSelf || popup.rewardSprite.SceneObject.ActiveSelf);
        Assert.True(popup.GetComponentInChildren<Hat>()!.IsShown);
        popup.Hide();
        Play(1);
        // The preview is looked for among inactive objects too, so merely hiding it would not be
        // enough.
        Assert.Null(popup.GetComponentInChildren<Hat>(includeInactive: true));
    }

    [Fact]
    public void TheNextRewardMayComeOutOfTheLast()
    {
        var coin = Assets.Load<Sprite>("icons/coin");
        // The next reward is requested from the hide callback of the same popup, before the first
        // has finished with it.
        var popup = Show(Reward.CreateCurrencyReward(1, coin, "coins", ""), () => Show(Reward.CreateCurrencyReward(2, coin, "coins", "")));
        // An amount of 1 is not written out, while the 2 that follows is.
        Assert.False(popup.rewardAmountText.SceneObject.ActiveSelf);
        popup.buttonExit.Click();
        Play(1);
        Assert.Equal("2", ((RewardScreen)Assert.Single(ui.PopupManager.ActiveItems)).rewardAmountText.Text);
    }

    [Fact]
    public void AnItemThatPausesAllSoundsLeavesNoneOfTheOpeningForTheEnd()
    {
        var sounds = KitServices.StartSound();
        Show(new Reward { PreviewObject = Template.Make("hat", hat => hat.AddComponent<Hat>()) });
        Play(1);
        Assert.Empty(sounds.GetComponentsInChildren<AudioSourceWrapper>());
    }

    /// <summary>
    /// A preview item that notes when its animation starts and pauses all sounds, including those
    /// the popup has just begun. The null check lets it work without a sound service.
    /// </summary>
    sealed class Hat : Component, IPreviewableItem
    {
        public bool IsShown { get; private set; }
        public Sprite? unlockSprite => null;
        public bool IsOnlyPreviewableAnimation => true;
        public IAudioSourceWrapper? sound { get; set; }
        public void StartPreviewableAnimation()
        {
            IsShown = true;
            Services.SoundManager?.PauseAll();
        }
    }
}
