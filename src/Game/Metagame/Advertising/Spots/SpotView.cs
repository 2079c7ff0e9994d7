using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.Advertising.HouseAds;

namespace Metagame.Advertising;

/// <summary>
/// The player of one spot, above all of the game. It counts down and closes by itself; game time stands still meanwhile, as it does
/// behind an ad on a phone.
/// </summary>
public sealed class SpotView : Component, ISpotView
{
    public const int SortingOrder = 25000;

    /// <summary>Real seconds until the spot counts as watched, and how long it says so before it closes.</summary>
    public const float Duration = 4, CloseDelay = .5f;

    const string Clip = "Spot", PunchlineCue = "Punchline";
    const float PoseFade = .12f;

    static readonly PerWorld<SpotView?> current = new(() => null);

    [Authored] public Button closeButton = null!, setButton = null!;
    [Authored] public Surface backdrop = null!;
    [Authored] public Label brand = null!, promise = null!, punchline = null!, status = null!;
    [Authored] public RectTransform punchlineSign = null!;
    [Authored] public BarGraphic progress = null!;
    [Authored] public Transform floor = null!;

    Skeleton set = null!;
    bool isRewarded;
    int shownSeconds = -1;

    public event Action? Clicked;
    public event Action<bool>? Closed;

    /// <summary>The spot on the screen, or null.</summary>
    public static SpotView? Current => current.Value;

    /// <summary>Real seconds since it began.</summary>
    public float Elapsed { get; private set; }

    public void Play(int creative, bool isRewarded)
    {
        this.isRewarded = isRewarded;
        var spot = Spot.Of(creative);
        backdrop.PaintCallback = paint => CloudySky.Paint(paint, spot.Tint);
        brand.Text = spot.Brand;
        promise.Text = spot.Promise;
        punchline.Text = spot.Punchline;
        punchlineSign.SceneObject.SetActive(false);
        set = Instantiate(Assets.Load<Skeleton>(spot.SetTemplate)!, floor);
        set.EventFired += (_, cue) => OnClipEvent(cue);
        set.Set(Clip);
        brand.Rect.PopIn();
        ShowCountdown();
        current.Value = this;
        Time.IsSuspended = true;
    }

    protected override void OnCreated()
    {
        closeButton.Clicked += Close;
        setButton.Clicked += OnSetClicked;
    }

    protected override void OnFrame()
    {
        Elapsed += Time.UnscaledDelta;
        ShowCountdown();
        if (Elapsed >= Duration + CloseDelay) Close();
    }

    void OnClipEvent(ClipEvent cue)
    {
        if (cue.Name == PunchlineCue) punchlineSign.SceneObject.SetActive(true);
        else set.Bone(cue.Name)!.GetComponent<Animator>()!.Play(cue.Text!, PoseFade);
    }

    void ShowCountdown()
    {
        progress.NormalizedValue = Elapsed / Duration;
        int seconds = Math.Max((int)MathF.Ceiling(Duration - Elapsed), 0);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        status.Text = seconds == 0 ? isRewarded ? "{check} Reward earned!" : "{check} Thank you!"
            : isRewarded ? $"{{video}} Reward in {seconds}" : $"{{video}} Back in {seconds}";
    }

    /// <summary>These firms have no page to open, so a click only makes their name bounce.</summary>
    void OnSetClicked()
    {
        Tweens.Kill(brand.Rect);
        brand.Rect.PopIn();
        Clicked?.Invoke();
    }

    void Close()
    {
        if (!IsActive) return;
        current.Value = null;
        Time.IsSuspended = false;
        SceneObject.SetActive(false);
        Destroy(SceneObject);
        Closed?.Invoke(Elapsed >= Duration);
    }
}
