using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General.HelperClasses;

public static class ExtensionMethods
{
    /// <summary>A new array with the item appended; null for a null array.</summary>
    public static T[]? Add<T>(this T[]? target, T item) => target == null ? null : [.. target, item];

    /// <summary>Whether the link has an asset id; the asset need not exist.</summary>
    public static bool IsValid(this AssetLink link) => !string.IsNullOrEmpty(link.assetGUID);

    public static void SetAlpha(this RawImage image, float alpha) => image.Alpha = alpha;

    public static void SetAlpha(this Image image, float alpha) => image.Alpha = alpha;

    /// <summary>The linked sprite, or a new one over a linked texture; null for any other asset.</summary>
    public static Sprite? GetSprite(this AssetLink link) => ToSprite(link.GetAsset());

    /// <summary>The same, with the file read on another thread.</summary>
    public static void GetSpriteAsync(this AssetLink link, Action<Sprite?> callback) =>
        link.GetAssetAsync(asset => callback(ToSprite(asset)));

    /// <summary>The two largest units: "1d:4h", "2m:5s", "59s".</summary>
    public static string ToTimeString(this long seconds)
    {
        var span = TimeSpan.FromSeconds(seconds);
        if (span.Days > 0) return $"{span.Days}d:{span.Hours}h";
        if (span.Hours > 0) return $"{span.Hours}h:{span.Minutes}m";
        return span.Minutes > 0 ? $"{span.Minutes}m:{span.Seconds}s" : $"{span.Seconds}s";
    }

    public static bool IsSorted<T>(this IList<T> list, Comparison<T> comparison)
    {
        for (int i = 1; i < list.Count; i++) if (comparison(list[i - 1], list[i]) > 0) return false;
        return true;
    }

    static Sprite? ToSprite(EngineObject? asset) => asset switch
    {
        Sprite sprite => sprite,
        Texture texture => new Sprite(texture),
        _ => null,
    };
}
