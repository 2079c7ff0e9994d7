namespace Engine.Interface;

/// <summary>A colour set by hue, saturation, brightness and opacity, each with a slider. One that code sets comes back unchanged.</summary>
public sealed class ColorPicker : Component
{
    [Authored] Color color = Color.White;

    [Authored] public Slider Hue { get; set; } = null!;
    [Authored] public Slider Saturation { get; set; } = null!;
    [Authored] public Slider Brightness { get; set; } = null!;

    /// <summary>Null where the opacity is set by other means.</summary>
    [Authored] public Slider? Opacity { get; set; }

    /// <summary>Shows the colour.</summary>
    [Authored] public Graphic? Swatch { get; set; }

    public event Action<Color>? Changed;

    public RectTransform Rect => (RectTransform)Transform;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            ShowSliders();
            Tell();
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
        Tell();
    }

    void Tell()
    {
        if (Swatch != null) Swatch.Color = color;
        Changed?.Invoke(color);
    }

    void ShowSliders()
    {
        float most = MathF.Max(color.R, MathF.Max(color.G, color.B)), span = most - MathF.Min(color.R, MathF.Min(color.G, color.B));
        // Greys have no hue and black no saturation: these sliders stay where they are.
        if (span > 0) Hue.SetSilently(Hue.Min + color.Hue / 360 * (Hue.Max - Hue.Min));
        if (most > 0) Saturation.SetSilently(Saturation.Min + span / most * (Saturation.Max - Saturation.Min));
        Brightness.SetSilently(Brightness.Min + most * (Brightness.Max - Brightness.Min));
        if (Opacity != null) Opacity.SetSilently(Opacity.Min + color.A * (Opacity.Max - Opacity.Min));
    }

    /// <summary>An opaque colour; all three arguments run from 0 to 1.</summary>
    public static Color FromHsv(float hue, float saturation, float brightness)
    {
        return new(Part(5), Part(3), Part(1));

        float Part(int offset)
        {
            float place = (offset + hue * 6) % 6;
            return brightness * (1 - saturation * Math.Clamp(MathF.Min(place, 4 - place), 0, 1));
        }
    }
}
