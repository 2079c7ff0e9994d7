using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The bar over a level: its number and stages or, in a bonus level, the purses.</summary>
public sealed class PlayingLayout
{
    public PlayingLayout(Transform screen)
    {
        Fittings.Shade(screen, Anchors.Top, 190);
        Pause = Kit.RoundButton(screen, "pause", Tone.Water, 72);
        Pause.Rect.At(Anchors.TopRight, -54, Fittings.TopRow);
        Replay = Kit.RoundButton(screen, "restart", Tone.Water, 72);
        Replay.Rect.At(Anchors.TopRight, -54, -144);
        Skip = Widgets.VideoButton<SingleRewardedVideoButton>(screen, "Skip", Tone.Night, 176, 68);
        ((RectTransform)Skip.Transform).At(Anchors.TopLeft, 106, -144);

        var header = Kit.Group(screen, "Header").At(Anchors.Top, 0, Fittings.TopRow);
        Header = header.SceneObject;
        Level = Kit.Sign(header, "", 300, 72);
        Stages = Kit.Group(header, "Stages", 280, 40).At(Anchors.Center, 0, -70);
        Stages.AddComponent<HorizontalLayoutGroup>(row => (row.Spacing, row.Alignment) = (14, Anchors.Center));
        Currencies = new(screen, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems);
        Currencies.Root.SceneObject.SetActive(false);
    }

    public Button Pause { get; }
    public Button Replay { get; }
    public SingleRewardedVideoButton Skip { get; }
    public SceneObject Header { get; }
    public Label Level { get; }
    public RectTransform Stages { get; }
    public CurrencyBarLayout Currencies { get; }

    /// <summary>The dot of a stage. Gives what fades in when the stage is done; its parent is the dot.</summary>
    public static Image Stage() => Kit.Icon(Fittings.Plate(null, Surfaces.Groove, 32, 32, "Stage"), "level-done", 46);
}
