using Engine;

namespace Modules.UiKit;

/// <summary>What the stars of a result screen are for: its price, and the player's stars towards it.</summary>
sealed class ResultTarget(UiScreenResultUnlock screen)
{
    /// <summary>The player's stars, as far as they have arrived.</summary>
    public int Stars { get; set; }

    /// <summary>In stars. There is no target if it isn't positive.</summary>
    public int Price { get; set; }

    public bool IsReached => Stars >= Price;

    public void Show()
    {
        ShowFill();
        ShowCount();
    }

    /// <summary>Adds stars that have arrived, and shows them with a pulse.</summary>
    /// <returns>Whether the target has filled further; false once it is exceeded.</returns>
    public bool Fill(int stars)
    {
        Stars += stars;
        if (Price <= 0) return false;
        bool isWithin = Stars <= Price;
        if (!isWithin && !screen.canOverChargeProgress) return false;
        ShowCount();
        Pulse();
        if (isWithin) ShowFill();
        return isWithin;
    }

    void ShowCount() => screen.starsCountLabel.Text = $"{Stars}/{Price}";

    void ShowFill() => screen.rewardImage.Fill = Price > 0 ? Math.Clamp((float)Stars / Price, 0, 1) : 0;

    /// <summary>Restarts the pulse, as stars may arrive faster than it plays.</summary>
    void Pulse()
    {
        var shape = screen.shapeImageTransform;
        Tweens.Kill(shape);
        shape.LocalScale = Vector3.One;
        shape.ScaleTo(screen.receiveScale, screen.receiveDuration).Eased(screen.receiveCurve).Looped(2, LoopKind.Yoyo).Unscaled()
            .WithId(screen);
    }
}
