namespace Modules.UiKit.Builder;

/// <summary>The reward names that the builder's rewarded videos report.</summary>
public static class RewardedVideoRewards
{
    public const string Builder = "builder";

    public static string GetWithBuilderItemVariant(string itemId, string variantId) => $"{Builder}_{itemId}_{variantId}";
}
