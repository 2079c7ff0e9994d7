using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Asks for stars, once in the life of an installation. Many of them lead on to the game's page in its store.</summary>
public class RateUsPopup : UiPopup
{
    const int StartCountToSendRating = 4;

    static readonly PerWorld<Handlers> exit = new(() => new());

    [Authored] public Button closePopupButton = null!;
    [Authored] public Button? nextStateButton;
    [Authored] public StateButton rateStateButton = new();

    /// <summary>Left to right.</summary>
    [Authored] public List<StarButton> starButtons = [];

    /// <summary>For subclasses; the popup itself doesn't read it.</summary>
    [Authored] public string previousText = "";

    readonly List<Action> starHandlers = [];

    int currentRateStars;

    /// <summary>Raised when the popup closes itself.</summary>
    public static event Action OnExit { add => exit.Value.OnExit += value; remove => exit.Value.OnExit -= value; }

    /// <summary>False if it was shown before, or if there is no page to rate the game on.</summary>
    public static bool Show() => ShowOnce(UiPopupType.RateUs, null);

    /// <summary>All rating popups share their one chance. It is spent once one of them is open.</summary>
    protected static bool ShowOnce(string type, IScreenSettings? popupSettings)
    {
        var settings = RateUsSettings.Instance;
        if (settings.WasGameRateShown || !RateUsService.HasStorePage) return false;
        if (Modules.UiKit.UiManager.Instance.PopupManager.Show<RateUsPopup>(type, popupSettings, null) == null) return false;
        return settings.WasGameRateShown = true;
    }

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        currentRateStars = 0;
        SetCountStars(-1);
        rateStateButton.SetActive(false);
        for (int i = 0; i < starButtons.Count; i++)
        {
            // Each is a little behind the one before it.
            starButtons[i].bounceAnimator.SetNumber("Place", 1 - i * .05f);
            starButtons[i].bounceAnimator.Enabled = true;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        for (int i = 0; i < starButtons.Count; i++)
        {
            int index = i;
            starHandlers.Add(() => StarButton_OnClick(index));
            starButtons[i].button.Clicked += starHandlers[i];
        }
        closePopupButton.Clicked += ClosePopupButton_OnClick;
        rateStateButton.activeButton!.Clicked += RateButton_OnClick;
        if (nextStateButton != null) nextStateButton.Clicked += ClosePopupButton_OnClick;
    }

    protected override void OnDisabled()
    {
        for (int i = 0; i < starHandlers.Count; i++) starButtons[i].button.Clicked -= starHandlers[i];
        starHandlers.Clear();
        closePopupButton.Clicked -= ClosePopupButton_OnClick;
        rateStateButton.activeButton!.Clicked -= RateButton_OnClick;
        if (nextStateButton != null) nextStateButton.Clicked -= ClosePopupButton_OnClick;
        base.OnDisabled();
    }

    protected virtual void ClosePopup()
    {
        CloseItself();
        exit.Value.OnExit?.Invoke();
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

    sealed class Handlers
    {
        public Action? OnExit;
    }

    [Authored]
    public sealed class StarButton
    {
        public Button button = null!;

        /// <summary>Lets the star beckon until one was touched.</summary>
        public Animator bounceAnimator = null!;
        public Image fillStar = null!;
    }

    /// <summary>A button that something else stands in for while it can't be pressed.</summary>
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
