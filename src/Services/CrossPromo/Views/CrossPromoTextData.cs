using Engine.Interface;
using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Modules.CrossPromo;

/// <summary>The nine alignments of a text in its rectangle, row by row.</summary>
public enum TextAnchor { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>The style of a text in the promotion views.</summary>
public sealed class CrossPromoTextData(TextAnchor alignment)
{
    const int AnchorsPerRow = 3;

    /// <summary>Empty keeps the label's text.</summary>
    public string text = "";
    [Bounds(1, 200)] public int size = 28;
    public string color = "black";
    [JsonConverter(typeof(StringEnumConverter))] public TextAnchor alignment = alignment;

    [JsonConstructor]
    CrossPromoTextData() : this(TextAnchor.MiddleCenter) { }

    public void ApplyTo(Label label)
    {
        label.Style = label.Style.At(size).In(HtmlColor.Parse(color));
        label.Align = (Align)((int)alignment % AnchorsPerRow);
        label.VerticalAlign = (int)alignment / AnchorsPerRow / 2f;
        if (!string.IsNullOrEmpty(text)) label.Text = text;
    }
}
