using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The rating popup, shown once per installation. Four or five stars open the game's store page.</summary>
public class RateUsPopup : UiPopup
{
    const int StartCountToSendRating = 4;

    /// <summary>How far each star's bounce lags behind its left neighbour's, as a fraction of the cycle.</summary>
    const float BounceLag = .05f;

    static readonly PerWorld<Action?> exitHandlers = new(static () => null);

    [Authored] public Button closePopupButton = null!;
    [Authored] public Button? nextStateButton;
    [Authored] public StateButton rateStateButton = new();

    /// <summary>Left to right.</summary>
    [Authored] public List<StarButton> starButtons = [];

    /// <summary>For subclasses; the popup itself doesn't read it.</summary>
    [Authored] public string previousText = "";

    int currentRateStars;

    /// <summary>Raised when the popup closes itself.</summary>
    public static event Action OnExit { add => exitHandlers.Value += value; remove => exitHandlers.Value -= value; }

    /// <summary>False if it was shown before, or if there is no page to rate the game on.</summary>
    public static bool Show() => ShowOnce(UiPopupType.RateUs, null);

    /// <summary>All rating popups share one stored flag, which is set once one of them has opened.</summary>
    protected static bool ShowOnce(string type, IScreenSettings? popupSettings)
    {
        var settings = RateUsSettings.Instance;
        if (settings.WasGameRateShown || !RateUsService.HasStorePage) return false;
        if (Modules.UiKit.UiManager.Instance.PopupManager.Show<RateUsPopup>(type, popupSettings, null) == null) return false;
        settings.WasGameRateShown = true;
        return true;
    }

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        currentRateStars = 0;
        SetCountStars(-1);
        rateStateButton.SetActive(false);
        for (int i = 0; i < starButtons.Count; i++)
        {
            starButtons[i].bounceAnimator.SetNumber("Place", 1 - i * BounceLag);
            starButtons[i].bounceAnimator.Enabled = true;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        closePopupButton.Clicked += ClosePopupButton_OnClick;
        rateStateButton.activeButton!.Clicked += RateButton_OnClick;
        if (nextStateButton != null) nextStateButton.Clicked += ClosePopupButton_OnClick;
        foreach (var (index, star) in starButtons.Index()) star.button.Clicked += () => StarButton_OnClick(index);
    }

    protected virtual void ClosePopup()
    {
        CloseItself();
        exitHandlers.Value?.Invoke();
    }

    protected virtual void ClosePopupButton_OnClick() => ClosePopup();

    protected virtual void RateButton_OnClick()
    {
        Rate();
        ClosePopup();
    }

    protected void Rate()
    {
        if (currentRateStars < StartCountToSendRating) RateUsService.Instance.SetRated();
        else RateUsService.Instance.RateApp();
    }

    void StarButton_OnClick(int index)
    {
        if (currentRateStars == 0)
            foreach (var star in starButtons)
            {
                star.bounceAnimator.Enabled = false;
                star.bounceAnimator.Transform.LocalScale = Vector3.One;
            }
        SetCountStars(index);
        currentRateStars = index + 1;
        rateStateButton.SetActive(true);
    }

    void SetCountStars(int indexStarButton)
    {
        for (int i = starButtons.Count - 1; i >= 0; i--) starButtons[i].fillStar.SceneObject.SetActive(i <= indexStarButton);
    }

    [Authored]
    public sealed class StarButton
    {
        public Button button = null!;

        /// <summary>Bounces the star until the first one is clicked.</summary>
        public Animator bounceAnimator = null!;
        public Image fillStar = null!;
    }

    /// <summary>A button with a placeholder that is shown instead while the button is unavailable.</summary>
    [Authored]
    public sealed class StateButton
    {
        public Button? activeButton;
        public SceneObject? inactiveButtonRoot;

        public void SetActive(bool isActive)
        {
            activeButton?.SceneObject.SetActive(isActive);
            inactiveButtonRoot?.SetActive(!isActive);
        }

        public void DisableAll()
        {
            activeButton?.SceneObject.SetActive(false);
            inactiveButtonRoot?.SetActive(false);
        }
    }
}
