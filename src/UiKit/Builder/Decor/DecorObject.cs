using Engine;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit.Builder;

public enum DecorObjectStatus
{
    None = 0,

    /// <summary>Its location is open, and some item is not taken.</summary>
    Incomplete = 1,

    /// <summary>Its location is open, and every item is taken.</summary>
    Complete = 2,

    /// <summary>Its location is not open.</summary>
    Locked = 3,
}

/// <summary>A set of props, such as lamps, that the player takes one by one: the <see cref="DecorItem"/>s below it.</summary>
public class DecorObject : BuilderComponent
{
    [Authored] public Sprite? icon;

    DecorItem[]? decorItems;

    public Sprite? Icon => icon;
    public DecorObjectStatus Status { get; private set; }
    public int ItemCount => Items.Length;
    public int ItemCompletedCount => Items.Count(IsTaken);

    /// <summary>What the camera zooms to when an item is shown; null if it should stay.</summary>
    public BuilderFreeLookTarget? Target => GetComponent<BuilderFreeLookTarget>();

    string LocationId { get; set; } = "";
    DecorItem[] Items => decorItems ??= [.. GetComponentsInChildren<DecorItem>(includeInactive: true)];

    /// <summary>The first item that is not taken; null when all are.</summary>
    DecorItem? NextItem => Array.Find(Items, item => !IsTaken(item));

    /// <summary>Shows exactly the items that are taken.</summary>
    public void Initialize(string locationId)
    {
        LocationId = locationId;
        UpdateStatus();
        foreach (var item in Items) item.SetActive(IsTaken(item));
    }

    public void UpdateStatus() => Status = !Service.UnlockService.IsLocationUnlocked(LocationId) ? DecorObjectStatus.Locked
        : NextItem == null ? DecorObjectStatus.Complete : DecorObjectStatus.Incomplete;

    /// <summary>Takes the next item, if there is one.</summary>
    /// <param name="placement">The placement of the video that paid for it; null if it was free.</param>
    public void OpenItem(string? placement)
    {
        if (NextItem is not { } item) return;
        Services.SoundManager?.Play(Service.Settings!.DecorUnlockSoundKey);
        Service.DecorService.UnlockItem(LocationId, item);
        UpdateStatus();
        if (IBuilderAbTestData.Find() is { IsDecorPreviewAvailable: true }) item.OpenVFXPlay();
        else
        {
            DecorEvents.OpenItem(this);
            item.OpenPreview();
        }
        DecorEvents.SucceedRewardedVideo(new(placement, item.GetName));
    }

    public void PreviewItem()
    {
        if (NextItem is not { } item) return;
        item.ShowAsPlan();
        item.OpenPreview();
        DecorEvents.OpenItem(this);
    }

    public void ClosePreviewItem() => NextItem?.ClosePreview();

    bool IsTaken(DecorItem item) => Service.DecorService.IsItemCompleted(LocationId, item);
}
