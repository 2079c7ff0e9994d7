namespace Engine;

/// <summary>Easing functions: "In" starts slowly, "Out" ends slowly. Content files store the numeric values.</summary>
public enum Ease
{
    /// <summary>The default ease, out-quad.</summary>
    Default = 0,
    Linear = 1,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,

    /// <summary>A custom curve that is given alongside the ease; linear without one.</summary>
    Custom,
}

public static class Eases
{
    const float Overshoot = 1.70158f, Swing = .3f;

    /// <summary>The eased progress for a normalized time. Back and elastic overshoot the range 0 to 1.</summary>
    public static float Evaluate(this Ease ease, float t)
    {
        if (ease is Ease.Linear or Ease.Custom) return t;
        if (ease is Ease.Default or Ease.OutQuad) return t * (2 - t);
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        int family = ((int)ease - (int)Ease.InSine) / 3;
        return (((int)ease - (int)Ease.InSine) % 3) switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < .5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - Swing / 4) * MathF.Tau / Swing),
        8 => t * t * ((Overshoot + 1) * t - Overshoot),
        9 => 1 - Bounce(1 - t),
        _ => t,
    };

    /// <summary>A ball that lands four times, lower each time.</summary>
    static float Bounce(float t)
    {
        const float first = 1 / 2.75f, hardness = 7.5625f;
        float middle = t < first ? 0 : t < 2 * first ? 1.5f * first : t < 2.5f * first ? 2.25f * first : 2.625f * first;
        float floor = t < first ? 0 : t < 2 * first ? .75f : t < 2.5f * first ? .9375f : .984375f;
        return hardness * (t - middle) * (t - middle) + floor;
    }
}
