namespace Modules.UiKit.Builder;

/// <summary>What the builder calls the rewards of its videos.</summary>
public static class RewardedVideoRewards
{
    public const string Builder = "builder";

    public static string GetWithBuilderItemVariant(string itemId, string variantId) => $"{Builder}_{itemId}_{variantId}";
}
