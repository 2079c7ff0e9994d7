namespace Art.Controls;

/// <summary>
/// The type scale, in canvas units: <c>TextStyles.Count.At(FontSizes.Small)</c>. Only text that grows with its control, such as a
/// button's caption, has a size outside it.
/// </summary>
public static class FontSizes
{
    /// <summary>Sizes for captions, counts and running text.</summary>
    public const float Tiny = 22, Small = 25, Medium = 28, Large = 32, XLarge = 38, XXLarge = 44;

    /// <summary>Sizes for titles and prizes.</summary>
    public const float DisplaySmall = 56, DisplayMedium = 64, DisplayLarge = 76, DisplayXLarge = 92, Giant = 140;
}
