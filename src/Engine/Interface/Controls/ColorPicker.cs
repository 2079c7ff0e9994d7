namespace Engine.Interface;

/// <summary>
/// An HSV colour picker with sliders for hue, saturation, brightness and alpha. A colour set by code is returned unchanged.
/// </summary>
public sealed class ColorPicker : Component
{
    [Authored] Color color = Color.White;

    [Authored] public Slider Hue { get; set; } = null!;
    [Authored] public Slider Saturation { get; set; } = null!;
    [Authored] public Slider Brightness { get; set; } = null!;

    /// <summary>The alpha slider; null if alpha is set by other means.</summary>
    [Authored] public Slider? Opacity { get; set; }

    /// <summary>The graphic that previews the colour, or null.</summary>
    [Authored] public Graphic? Swatch { get; set; }

    public event Action<Color>? Changed;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            ShowSliders();
            NotifyChanged();
        }
    }

    public float Alpha { get => color.A; set => Color = color.WithAlpha(value); }

    protected internal override void OnCreated()
    {
        ShowSliders();
        if (Swatch != null) Swatch.Color = color;
        foreach (var slider in (ReadOnlySpan<Slider>)[Hue, Saturation, Brightness]) slider.Changed += Mix;
        if (Opacity != null) Opacity.Changed += Mix;
    }

    void Mix(float _)
    {
        float alpha = Opacity != null ? Opacity.NormalizedValue : color.A;
        color = FromHsv(Hue.NormalizedValue, Saturation.NormalizedValue, Brightness.NormalizedValue).WithAlpha(alpha);
        NotifyChanged();
    }

    void NotifyChanged()
    {
        if (Swatch != null) Swatch.Color = color;
        Changed?.Invoke(color);
    }

    void ShowSliders()
    {
        float max = MathF.Max(color.R, MathF.Max(color.G, color.B)), span = max - MathF.Min(color.R, MathF.Min(color.G, color.B));
        // Greys have no hue and black no saturation: these sliders stay where they are.
        if (span > 0) Hue.SetSilently(Hue.Min + color.Hue / 360 * (Hue.Max - Hue.Min));
        if (max > 0) Saturation.SetSilently(Saturation.Min + span / max * (Saturation.Max - Saturation.Min));
        Brightness.SetSilently(Brightness.Min + max * (Brightness.Max - Brightness.Min));
        if (Opacity != null) Opacity.SetSilently(Opacity.Min + color.A * (Opacity.Max - Opacity.Min));
    }

    /// <summary>An opaque colour; all three arguments run from 0 to 1.</summary>
    public static Color FromHsv(float hue, float saturation, float brightness)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(int offset)
        {
            float sector = (offset + hue * 6) % 6;
            return brightness * (1 - saturation * Math.Clamp(MathF.Min(sector, 4 - sector), 0, 1));
        }
    }
}
