/*
 * Lists the received entries of one reward pool and trades a rewarded video for the first entry
 * still missing. Initialize reads the settings, builds the rows and works out whether anything is
 * left to win; ShowOffer then shows the video button, the countdown or neither. While the
 * countdown is visible, OnFrame updates it and calls ShowOffer once the wait is over. A successful
 * video stores the time, grants the reward and, after the unlock popup, runs Initialize again if
 * the screen is still active.
 */
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The items of one pool list that the player owns, to choose from. A video earns the next one, once in each interval.</summary>
public class CollectionsScreen : UiScreen
{
    /// <summary>
    /// Initialize appends the list name, so each list has a wait of its own.
    /// </summary>
    const string LastVideoKeyPrefix = "uikit.collections.last_rv_used_times.";

    [Authored] public Transform container = null!;
    [Authored] public CollectionsItem itemPrefab = null!;
    [Authored] public Button closeButton = null!;
    [Authored] public Label title = null!, cooldownText = null!;
    [Authored] public Image icon = null!;
    [Authored] public SingleRewardedVideoButton rvButton = null!;
    [Authored] public SceneObject cooldownButton = null!;

    readonly List<CollectionsItem> items = [];
    readonly ClockText clock = new();
    ICollectionsSettings settings = null!;
    IScreenStateEvents? screenStateEvents;
    string lastVideoKey = "";
    /// <summary>
    /// Worked out in Initialize. Granting a reward leaves it as it is until the rebuild after the
    /// popup.
    /// </summary>
    bool hasUnreceived;

    /// <summary>On the local clock.</summary>
    public DateTime LastRvUsedTime
    {
        get => DataStateService.Instance.Get<DateTime>(lastVideoKey);
        set => DataStateService.Instance.Set(lastVideoKey, value);
    }

    /// <summary>Until the next video; negative once it is available.</summary>
    public TimeSpan TimeLeft => LastRvUsedTime - Time.Now + settings.RvAvailabilityInterval;

    /// <summary>
    /// With a video at 12:00 and an interval of 10 minutes, TimeLeft at 12:04 is 12:00 - 12:04 + 10
    /// = 6 minutes. At exactly zero the wait still holds, because the comparison is strict.
    /// </summary>
    public bool IsRewardAvailable => TimeLeft < TimeSpan.Zero;

    static IRewardsPool Pool => Services.GetRequiredService<IRewardsPool>();

    /// <summary>Entries that the content database doesn't know can be neither shown nor won.</summary>
    IEnumerable<RewardInfo> Entries =>
        Pool.Rewards[settings.ItemsList].Where(static entry => Services.GetRequiredService<IContentDatabase>().Get(entry.Id) != null);

    /// <exception cref="KeyNotFoundException">The pool has no list, or no list settings, of that name.</exception>
    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (ICollectionsSettings)screenSettings!;
        screenStateEvents = stateEvents;
        lastVideoKey = LastVideoKeyPrefix + settings.ItemsList;
        // After the clock was set back, the wait is still no longer than one interval.
        if (LastRvUsedTime > Time.Now) LastRvUsedTime = Time.Now;
        title.Text = settings.ItemsList;
        icon.Sprite = Pool.PoolsList[settings.ItemsList].Icon;

        // Initialize runs again on a filled screen after an unlock, so the old rows must go first
        // or they would appear twice.
        items.DestroyAll();
        string? selected = Pool.GetSelectedItem(settings.ItemsList);
        foreach (var entry in Entries.Where(static entry => Pool.IsReceived(entry.Id)))
        {
            items.Add(Instantiate(itemPrefab, container));
            items[^1].Initialize(entry, entry.Id == selected, OnItemSelected);
        }
        // Rows stand for received entries, so 3 rows out of 5 entries mean that something is left
        // to win. An empty list gives false.
        hasUnreceived = items.Count < Entries.Count();
        if (hasUnreceived) rvButton.Initialize(settings.Placement);
        ShowOffer();
    }

    public void OnItemSelected(string id)
    {
        foreach (var item in items) item.SetState(item.Id == id);
        settings.OnSelected?.Invoke(id);
    }

    public void OnCloseClicked() => CloseItself();

    public void OnRewardedVideoShow(AdActionResultType result)
    {
        // Any result but success leaves the stored time alone, so no wait starts. The winner is
        // the first unreceived entry in pool order, not a random one.
        if (result != AdActionResultType.Success || Entries.FirstOrDefault(static entry => !Pool.IsReceived(entry.Id)) is not { } next)
            return;
        LastRvUsedTime = Time.Now;
        // The time stored just above restarts the wait, so the offer is refreshed before the popup
        // opens.
        ShowOffer();
        var reward = Reward.CreateFromRewardInfo(next);
        reward.Grant(settings.OnUnlocked);
        RewardPresentation.ShowUnlockPopup(reward, () =>
        {
            // The callback may come after the screen has closed. On an active screen the rebuild
            // adds the new item's row and recomputes hasUnreceived.
            if (IsActive) Initialize(settings, screenStateEvents);
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        closeButton.Clicked += OnCloseClicked;
        rvButton.OnRewardedVideoShown += OnRewardedVideoShow;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        closeButton.Clicked -= OnCloseClicked;
        rvButton.OnRewardedVideoShown -= OnRewardedVideoShow;
    }

    protected override void OnFrame()
    {
        // A hidden countdown means that there is no running wait to display.
        if (!cooldownButton.ActiveSelf) return;
        if (IsRewardAvailable) ShowOffer();
        else clock.Show(cooldownText, TimeLeft.TotalSeconds);
    }

    void ShowOffer()
    {
        // With nothing left to win both objects are hidden; otherwise the wait decides between
        // them.
        rvButton.SceneObject.SetActive(hasUnreceived && IsRewardAvailable);
        cooldownButton.SetActive(hasUnreceived && !IsRewardAvailable);
    }
}
