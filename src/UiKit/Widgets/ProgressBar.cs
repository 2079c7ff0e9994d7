using System.Globalization;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>A bar whose fill stretches between two anchors, with an optional number label.</summary>
public sealed class ProgressBar : Component
{
    [Authored] public RectTransform fillTransform = null!;

    // The fill's right anchor at progress 0 and at progress 1.
    [Authored] public float minAnchor;
    [Authored] public float maxAnchor = 1;

    [Authored] public Label? progressValueLabel;

    // The numbers that the label shows at progress 0 and at progress 1.
    [Authored] float minProgressValue;
    [Authored] float maxProgressValue = 100;

    [Authored] public bool isWholeProgressValue;
    [Authored] public string progressValueFloatFormat = "";
    [Authored] public bool shouldDisableFillOnZeroProgress;
    [Authored] public Graphic? fillImage;

    [Authored] float progress;

    public float MinAnchor => minAnchor;
    public float MaxAnchor => maxAnchor;

    /// <summary>0 to 1.</summary>
    public float Progress
    {
        get => progress;
        set
        {
            progress = Math.Clamp(value, 0, 1);
            Rebuild();
        }
    }

    public float MinProgressValue
    {
        get => RequireLabel("get min", minProgressValue);
        set
        {
            minProgressValue = RequireLabel("set min", value);
            Rebuild();
        }
    }

    public float MaxProgressValue
    {
        get => RequireLabel("get max", maxProgressValue);
        set
        {
            maxProgressValue = RequireLabel("set max", value);
            Rebuild();
        }
    }

    void Rebuild()
    {
        fillTransform.AnchorMax = new(float.Lerp(minAnchor, maxAnchor, progress), fillTransform.AnchorMax.Y);
        if (progressValueLabel != null) progressValueLabel.Text = Format(float.Lerp(minProgressValue, maxProgressValue, progress));
        if (fillImage != null) fillImage.Enabled = !shouldDisableFillOnZeroProgress || progress != 0;
    }

    string Format(float value)
    {
        if (isWholeProgressValue) return ((int)value).ToString();
        return progressValueFloatFormat == "" ? value.ToString(CultureInfo.InvariantCulture) : value.ToString(progressValueFloatFormat);
    }

    float RequireLabel(string action, float value) => progressValueLabel != null ? value
        : throw new InvalidOperationException($"Can't {action} progress value without value label");
}
