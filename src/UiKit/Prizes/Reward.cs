using Engine;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit;

public enum RewardType { Currency = 0, Content = 1 }

/// <summary>What a reward screen shows and hands over: an amount of a currency, or one item.</summary>
public class Reward
{
    IContentItem? previewSource;

    /// <summary>The id of the content item or of the currency.</summary>
    public string Id { get; set; } = "";
    public RewardType Type { get; set; }
    public string ContentType { get; set; } = "";

    /// <summary>0 for an item.</summary>
    public int Amount { get; set; }
    public Sprite? Icon { get; set; }

    /// <summary>The icon of the locked or claimed look.</summary>
    public Sprite? InactiveIcon { get; set; }
    public Sprite? FlatIcon { get; set; }

    /// <summary>The template of a 3D preview, or null. It is loaded on first read: a gallery lists many items and previews few.</summary>
    public SceneObject? PreviewObject
    {
        get => field ??= previewSource?.GetPreviewObject();
        set
        {
            field = value;
            previewSource = null;
        }
    }

    public string DisplayName { get; set; } = "";
    public bool IsPremium { get; set; }

    /// <summary>The next item of the pool for a meta key; null if its lists are exhausted. See <see cref="IRewardsPool"/>.</summary>
    public static Reward? CreateFromPool(string meta, string[] fromLists, bool skipReserved, bool shouldReserve) =>
        RewardsPool.Service?.GetNextReward(meta, fromLists, skipReserved, !shouldReserve) is { } info ? CreateFromRewardInfo(info) : null;

    public static Reward CreateFromRewardInfo(RewardInfo info) => CreateFromId(info.Id);

    public static Reward CreateFromId(string id) => CreateFromContentItem(Services.GetRequiredService<IContentDatabase>().Get(id)
        ?? throw new KeyNotFoundException($"There is no ContentItem with id `{id}` in Content Database"));

    public static Reward CreateFromContentItem(IContentItem item) => new()
    {
        Type = RewardType.Content,
        Id = item.Id,
        ContentType = item.ContentType,
        DisplayName = item.DisplayName,
        IsPremium = item.IsPremium,
        Icon = item.GetIcon(),
        FlatIcon = item.GetFlatIcon(),
        InactiveIcon = item.GetInactiveIcon(),
        previewSource = item,
    };

    public static Reward CreateCurrencyReward(int amount, Sprite? icon, string id, string contentType) =>
        new() { Id = id, Amount = amount, ContentType = contentType, Icon = icon, FlatIcon = icon };

    public static Reward CreateCurrencyReward(int amount, Sprite? icon, Sprite? inactiveIcon, string id) =>
        new() { Id = id, Amount = amount, Icon = icon, InactiveIcon = inactiveIcon };
}
