/*
 * Builds the HUD over a level in its constructor and exposes the controls through read-only
 * properties, for a caller to fill and wire. The level sign and the row of stages share one
 * header, so hiding it removes both and leaves the place to the currency bar. CreateStageDot makes
 * a dot without a parent, meant for the Stages row.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The HUD over a level: its number and stages or, in a bonus level, the currency bar.</summary>
public sealed class InGameLayout
{
    const float GradientHeight = 190, SecondRowY = -144, SkipWidth = 176, SkipHeight = 68, SkipX = 106;
    const float SignWidth = 300, SignHeight = 72, StagesWidth = 280, StagesHeight = 40, StagesY = -70, StageGap = 14;

    public InGameLayout(Transform screen)
    {
        LayoutParts.EdgeGradient(screen, Anchors.Top, GradientHeight);
        Pause = TopBar.AddButton(screen, "pause");
        Replay = Kit.RoundButton(screen, "restart", Tone.Water, TopBar.ButtonSize);
        // X is negative because it runs inwards from the right edge.
        Replay.Rect.At(Anchors.TopRight, -TopBar.ButtonInset, SecondRowY);
        Skip = Widgets.VideoButton<SingleRewardedVideoButton>(screen, "Skip", Tone.Night, SkipWidth, SkipHeight);
        ((RectTransform)Skip.Transform).At(Anchors.TopLeft, SkipX, SecondRowY);

        var header = Kit.Group(screen, "Header").At(Anchors.Top, 0, TopBar.Y);
        Header = header.SceneObject;
        Level = Kit.Sign(header, "", SignWidth, SignHeight);
        Stages = Kit.Group(header, "Stages", StagesWidth, StagesHeight).At(Anchors.Center, 0, StagesY);
        Stages.AddRowLayout(StageGap, Anchors.Center);
        Currencies = new(screen, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems);
        // The bar starts hidden, as an ordinary level needs it; a bonus level has to show it and
        // hide Header.
        Currencies.Root.SceneObject.SetActive(false);
    }

    public Button Pause { get; }
    public Button Replay { get; }
    public SingleRewardedVideoButton Skip { get; }
    public SceneObject Header { get; }
    public Label Level { get; }
    public RectTransform Stages { get; }
    public CurrencyBarLayout Currencies { get; }

    /// <summary>Creates the dot of a stage, and returns its child that fades in when the stage is complete.</summary>
    public static Image CreateStageDot()
    {
        const float Size = 32, IconSize = 46;
        // The icon is 14 units larger than its dot. Since the icon is what is returned, the dot
        // itself is reached through its parent.
        return Kit.Icon(Booth.Painted(null, "Stage", Surfaces.Groove, Size, Size), "level-done", IconSize);
    }
}
