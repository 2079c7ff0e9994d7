using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>How the stars come, and how they fill the target.</summary>
public partial class UiScreenResultUnlock
{
    /// <summary>The stars of the level appear one by one, and after them the buttons.</summary>
    protected virtual void SetStars()
    {
        fireworks?.Play();
        HideStars();
        var appearing = new Sequence().Unscaled().WithId(this);
        foreach (var star in stars) appearing.Insert(0, star.back.FadeTo(1, starsAnimationDuration));
        for (int k = 0; k < Math.Clamp(starsReward, 0, stars.Count); k++)
        {
            int index = k;
            appearing.Insert(TimeOf(k), stars[k].icon.Transform.ScaleTo(1, starsAnimationDuration).Eased(starsScaleCurve)
                .OnComplete(() => OnStarAppeared(index)));
        }
        var (button, group) = IsStarsFirst ? (starsRewardedButton, starsRewardButtonGroup) : (coinsRewardedButton, coinsRewardButtonGroup);
        button.SetInteractable(true);
        appearing.OnComplete(() => Fade(group, isIn: true));
    }

    /// <summary>Copies of the stars fly into the target.</summary>
    protected virtual void StarsProgress()
    {
        SetVisible(starsRewardButtonGroup, false);
        starsRoot.Transform.SiblingIndex = starsRoot.Transform.Parent!.Children.Count - 1;
        var flight = new Sequence().Unscaled().WithId(this);
        for (int k = 0; k < Math.Clamp(starsReward, 0, stars.Count); k++)
        {
            int index = k;
            var star = stars[k].icon.Transform;
            var copy = Instantiate(star.SceneObject, star.Parent);
            flyingStars.Add(copy);
            flight.Insert(TimeOf(k), copy.Transform.ScaleTo(ArrivingScale, starsAnimationDuration).Eased(Ease.InQuad));
            var arrival = copy.Transform.MoveTo(rewardImage.Rect.WorldCenter, starsAnimationDuration).Eased(starsScaleCurve);
            flight.Insert(TimeOf(k), arrival.OnComplete(() =>
            {
                OnStarArrived(index);
                Destroy(copy);
            }));
        }
        this.CallAfter(TimeOf(starsReward + BonusStars), () => Fade(starsRewardButtonGroup, isIn: true)
            .OnComplete(() => starsRewardedButton.SetInteractable(currentStarsCount < starsToUnlock)));
    }

    /// <summary>A star of the level has come.</summary>
    protected virtual void OnStarAppeared(int starIndex)
    {
        if (IsStarsFirst) UpdateProgress(starIndex);
        else PlayStarsEffect(starIndex);
    }

    /// <summary>Its copy has reached the target.</summary>
    protected virtual void OnStarArrived(int starIndex) => UpdateProgress(starIndex);

    protected virtual void UpdateProgress(int starIndex)
    {
        PlayStarsEffect(starIndex);
        if (isStarsRewardActive) starsFlightController.ProcessCoinsAnimation(stars[starIndex].icon.Transform, () => FillRewardProgress(1));
        else FillRewardProgress(1);
    }

    protected virtual void PlayStarsEffect(int starIndex)
    {
        if (starIndex < starSounds.Count) starSounds[starIndex].PlayBy(Sounds);
        if (starIndex >= 0 && starIndex < stars.Count) Restart(stars[starIndex].particle);
    }

    protected virtual void FillRewardProgress(int starsCount)
    {
        currentStarsCount += starsCount;
        if (starsToUnlock <= 0) return;
        bool isWithin = currentStarsCount <= starsToUnlock;
        if (!isWithin && !canOverChargeProgress) return;

        starsCountLabel.Text = $"{currentStarsCount}/{starsToUnlock}";
        Hop();
        if (!isWithin) return;

        rewardImage.Fill = FillOf(currentStarsCount);
        if (customSettings.StarsRewardType == StarsRewardType.Content && currentStarsCount == starsToUnlock) GiveRewardToUser();
        if (!IsBuilderTarget || currentStarsCount < starsToUnlock) return;
        builderButton.SceneObject.SetActive(true);
        starsRewardedButtonObject.SetActive(false);
        starsContinueButton.SceneObject.SetActive(false);
    }

    /// <summary>The prize of a target that is reached here; then the next target begins.</summary>
    protected virtual void GiveRewardToUser()
    {
        canSwitchStars = false;
        Restart(rewardParticle);
        confettiDropSound.PlayBy(Sounds);
        this.CallAfter(unlockPopupDelay, () =>
        {
            currentStarsCount -= starsToUnlock;
            customSettings.OnGetStars?.Invoke(-starsToUnlock);
            var picture = rewardImage.Sprite != null ? rewardImage.Sprite : errorSpriteFront;
            UiManager?.PopupManager.Show<UiPopup>(UiPopupType.Unlock, new PopupUnlockSettings
            {
                Reward = Reward.CreateCurrencyReward(coinsReward, picture, "", ""),
                OnScreenHide = BeginNextTarget,
            }, null);
        });
    }

    protected virtual void SetRewardImage(Sprite? rewardSprite, Sprite? rewardBackSprite)
    {
        rewardImage.Sprite = rewardSprite ?? errorSpriteFront;
        rewardBackImage.Sprite = rewardBackSprite ?? errorSpriteBack;
    }

    protected virtual void StartBonusStarsAnimation() =>
        starsFlightController.ProcessCoinsAnimation(starsRewardedButton.Transform, () => FillRewardProgress(1));

    protected virtual void SetStarsRewardAvailability()
    {
        isStarsRewardActive = starsToUnlock > 0
            && (currentStarsCount + starsReward < starsToUnlock || customSettings.NextShapeStarsCount() > 0);
        starsRewardRoot.SetActive(isStarsRewardActive);
        starsRewardedButtonObject.SetActive(isStarsRewardActive);
        starsContinueButton.SceneObject.SetActive(!isStarsRewardActive);
    }

    /// <summary>Each star begins it anew.</summary>
    void Hop()
    {
        Tweens.Kill(shapeImageTransform);
        shapeImageTransform.LocalScale = Vector3.One;
        shapeImageTransform.ScaleTo(receiveScale, receiveDuration).Eased(receiveCurve).Looped(2, LoopKind.Yoyo).Unscaled().WithId(this);
    }

    static void Restart(Particles? effect)
    {
        effect?.Stop();
        effect?.Play();
    }

    float TimeOf(int star) => starsAnimationDuration + starsAnimationTimeOffset * star;

    void HideStars()
    {
        // Those of the last time, if that was cut short.
        foreach (var copy in flyingStars) Destroy(copy);
        flyingStars.Clear();
        foreach (var star in stars)
        {
            star.back.Alpha = 0;
            star.icon.Transform.LocalScale = Vector3.Zero;
        }
    }

    void BeginNextTarget()
    {
        customSettings.OnRewardComplete?.Invoke();
        rewardImageSettings = customSettings.NextRewardImageSettings();
        SetRewardImage(rewardImageSettings.rewardImage, rewardImageSettings.rewardBackImage);
        starsToUnlock = customSettings.NextShapeStarsCount();
        SetStarsRewardAvailability();
        FillRewardProgress(0);
        canSwitchStars = true;
        if (IsStarsFirst) SwitchStarsToCoins();
        else Hide();
    }
}
