using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General.HelperClasses;

public static class ExtensionMethods
{
    /// <summary>A new array with one item more; none for none.</summary>
    public static T[]? Add<T>(this T[]? target, T item) => target == null ? null : [.. target, item];

    /// <summary>Whether the link names anything, be it there or not.</summary>
    public static bool IsValid(this AssetLink link) => !string.IsNullOrEmpty(link.assetGUID);

    public static void SetAlpha(this RawImage image, float alpha) => image.Alpha = alpha;

    public static void SetAlpha(this Image image, float alpha) => image.Alpha = alpha;

    /// <summary>The linked picture; a whole texture counts as one.</summary>
    public static Sprite? GetSprite(this AssetLink link) => SpriteOf(link.GetAsset());

    /// <summary>The same, with the file read on another thread.</summary>
    public static void GetSpriteAsync(this AssetLink link, Action<Sprite?> callback) =>
        link.GetAssetAsync(asset => callback(SpriteOf(asset)));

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

    static Sprite? SpriteOf(EngineObject? asset) => asset switch
    {
        Sprite sprite => sprite,
        Texture texture => new Sprite(texture),
        _ => null,
    };
}
