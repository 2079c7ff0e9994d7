using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The laps that are done: their number on a sign, and a bar over which the rewards stand where it will reach them.</summary>
public sealed class LapBarLayout
{
    const float Width = 680, SignWidth = 136, BarWidth = 500;

    public LapBarLayout(Transform parent, IEnumerable<float> shares)
    {
        Root = Kit.Group(parent, "Laps", Width, 120);
        Fill = BarFill.Make(Root, BarWidth, 28, Tone.Go);
        Fill.Groove.At(Anchors.Left, SignWidth - 6 + BarWidth / 2, -36);
        Sign = Fittings.Plate(Root, static paint => Bevel.Draw(paint, paint.Area, 22, Tone.Teal), SignWidth, 92, "Sign");
        Sign.At(Anchors.Left, SignWidth / 2 + 4, -14);
        // So narrow that the numbers go below the word.
        Count = Kit.Text(Sign, "", TextStyles.Count.At(32) with { LineHeight = 1.05f });
        Count.Rect.Fill(12, 2, 12, 11);
        Count.Wraps = true;
        Rewards = [.. shares.Select(share => new LapRewardLayout(Fill.Groove, share))];
    }

    public RectTransform Root { get; }
    public BarFill Fill { get; }

    /// <summary>Swells when a lap is done.</summary>
    public RectTransform Sign { get; }
    public Label Count { get; }
    public IReadOnlyList<LapRewardLayout> Rewards { get; }
}

/// <summary>A reward over the bar, with the laps that it takes on a tag.</summary>
public sealed class LapRewardLayout
{
    public const string BackPicture = "lap-back", TagPicture = "lap-tag";

    public LapRewardLayout(Transform bar, float share)
    {
        Back = EventSprites.Add(bar, BackPicture, "Reward");
        Back.Rect.At(new(share, .5f), 0, 60);
        Icon = EventSprites.Slot(Back.Transform, 66);
        Icon.Frame().At(Anchors.Center, 0, 8);
        Amount = Kit.Text(Back.Transform, "", TextStyles.Count.At(26), 80);
        Amount.Rect.At(Anchors.Center, 0, -20);
        Tag = EventSprites.Add(Back.Transform, TagPicture, "Tag");
        Tag.Rect.At(Anchors.Bottom, 0, -13);
        Laps = Kit.Text(Tag.Transform, "", TextStyles.Count.At(23), 42);
        Laps.Rect.At(Anchors.Center, 0, 2);
        Done = Kit.Icon(Back.Transform, "check", 52);
        Done.Color = Tone.Go.Light;
        Done.Rect.At(Anchors.TopRight, -14, -14).SceneObject.SetActive(false);
        Twinkle = Sparkles.Twinkle(Back.Transform, 80, 80, 1.2f).Lifted();
    }

    public Image Back { get; }
    public Image Icon { get; }
    public Label Amount { get; }
    public Image Tag { get; }
    public Label Laps { get; }
    public Image Done { get; }
    public Particles Twinkle { get; }
}
