using Engine;

namespace Modules.CrossPromo;

/// <summary>The parser of HTML colour notations: three, four, six or eight hexadecimal digits after a "#", or a name.</summary>
public static class HtmlColor
{
    /// <summary>Anything else is logged, and gives a transparent colour.</summary>
    public static Color Parse(string text)
    {
        if (Color.TryParse(text is ['#', var r, var g, var b, var a] ? $"#{r}{r}{g}{g}{b}{b}{a}{a}" : text, out var color)) return color;
        // HTML knows both spellings, .NET only one.
        string name = text.Replace("grey", "gray", StringComparison.OrdinalIgnoreCase);
        if (System.Drawing.Color.FromName(name) is { IsKnownColor: true } named) return Color.Bytes(named.R, named.G, named.B, named.A);
        CrossPromoDebug.Log($"Can't parse the colour \"{text}\".");
        return Color.Clear;
    }
}
