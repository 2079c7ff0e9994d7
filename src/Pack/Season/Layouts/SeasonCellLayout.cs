using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A reward cell of the season. One of three icons shows its state: a lock, the claim plank, or a check.</summary>
public sealed class SeasonCellLayout
{
    public const string ReadyPlank = "plank-ready", WaitingPlank = "plank-waiting";

    const float BodyY = 12, GlowInset = 4, TrackIconSize = 96, IconY = 9, HandX = 64, HandY = 10, TooltipY = -20;
    const float PlankY = 2, PlankTextWidth = 104, PlankTextY = 3, PlayIconSize = 32, PlayIconX = -52;

    /// <summary>The icon's slot is this much larger than a currency's icon, because the cell scales a skin's icon down.</summary>
    const float IconSlack = 36;

    /// <summary>The claim button reaches this far below the frame, to include the plank.</summary>
    const float PlankOverhang = 26;

    SeasonCellLayout(RectTransform root, string sprite, string claimedSprite, float iconSize)
    {
        Root = root;
        Sprite = sprite;
        ClaimedSprite = claimedSprite;
        Body = Kit.Group(root, "Body").At(Anchors.Center, 0, BodyY);
        var glow = Booth.Painted(Body, "Glow", BlockCard.PaintGlow, 0, 0);
        Back = EventSprites.Add(Body, sprite, "Back");
        Body.SizeDelta = Back.Rect.Size;
        glow.Fill(GlowInset);
        Icon = EventSprites.Slot(Body, iconSize + IconSlack);
        Icon.Frame().At(Anchors.Center, 0, IconY);
        Amount = AddAmount(iconSize);

        Lock = AddLock();
        Check = AddCheck();
        Plank = AddStateIcon("Plank", Anchors.Bottom, 0, PlankY);
        PlankBack = EventSprites.Add(Plank.Transform, ReadyPlank);
        PlayIcon = Kit.Icon(Plank.Transform, "play", PlayIconSize);
        PlayIcon.Rect.At(Anchors.Center, PlayIconX, PlankTextY);
        // No claim plays a video.
        PlayIcon.SceneObject.SetActive(false);
        Kit.Text(Plank.Transform, "CLAIM", TextStyles.Button.At(FontSizes.Medium), PlankTextWidth).Rect.At(Anchors.Center, 0, PlankTextY);

        Claim = LayoutParts.InvisibleButton(Body, "Claim");
        Claim.Rect.Fill(0, 0, 0, -PlankOverhang);
        NotReached = LayoutParts.InvisibleButton(Body, "Not Reached");
        Hand = LayoutParts.TutorialHand(Body).At(Anchors.Bottom, HandX, HandY).SceneObject;
        Hand.SetActive(false);
        Announcer = AnnouncerLayout.AddTooltip(Kit.Group(Body, "Tip").At(Anchors.Center, 0, TooltipY), "Claim the rewards below first!");
        Burst = Sparkles.Burst(Body, count: 18, speed: 4).AboveControls();
        Animator = root.SceneObject.AddEventAnimator("SeasonCell");
    }

    public string Sprite { get; }
    public string ClaimedSprite { get; }

    public RectTransform Root { get; }

    /// <summary>Everything visible. It is raised above the dimmer during the tutorial.</summary>
    public RectTransform Body { get; }

    /// <summary>Triggers: "CanClaim", "Idle" and "Lock". It holds still while the flag "AnimationLock" is set.</summary>
    public Animator Animator { get; }

    public Image Back { get; }
    public Image Icon { get; }
    public Label Amount { get; }

    /// <summary>The three state icons. They start transparent.</summary>
    public CanvasGroup Lock { get; }
    public CanvasGroup Check { get; }
    public CanvasGroup Plank { get; }
    public Image PlankBack { get; }
    public Image PlayIcon { get; }

    public Button Claim { get; }
    public Button NotReached { get; }
    public SceneObject Hand { get; }
    public MonopolyCurrencyAnnouncer Announcer { get; }
    public Particles Burst { get; }

    public static SeasonCellLayout Free() => new(CreateTrackRoot(), "cell-free", "cell-spent", TrackIconSize);

    public static SeasonCellLayout Pass() => new(CreateTrackRoot(), "cell-pass", "cell-spent", TrackIconSize);

    /// <summary>The large cell of the main reward or the bonus, with its title on a ribbon.</summary>
    public static SeasonCellLayout Grand(string title)
    {
        const float Y = 140, IconSize = 180, BeamWidth = 540, BeamY = -106, LadderHeight = 36, LadderY = -124;
        const float FrameSide = 24, FrameTop = 16, FrameBottom = 25, RaysSize = 560, RibbonX = 84, RibbonY = -8;
        var cell = new SeasonCellLayout(Kit.Group(null, title).At(Anchors.Bottom, 0, Y), "cell-grand", "cell-grand-spent", IconSize);
        var beam = Booth.Painted(cell.Root, "Beam", SeasonPanels.Beam, BeamWidth, LevelBadgeLayout.BeamHeight);
        beam.At(Anchors.Center, 0, BeamY).SiblingIndex = 0;
        var ladder = Booth.Painted(cell.Root, "Ladder", SeasonPanels.Ladder, LevelBadgeLayout.LadderWidth, LadderHeight);
        ladder.At(Anchors.Center, 0, LadderY).SiblingIndex = 0;
        var mask = Kit.Group(cell.Back.Transform, "Window").Fill(FrameSide, FrameTop, FrameSide, FrameBottom);
        mask.AddComponent<RectMask>();
        Kit.Rays(mask, RaysSize);
        Kit.Ribbon(cell.Body, title).Rect.At(Anchors.TopLeft, RibbonX, RibbonY);
        return cell;
    }

    /// <summary>Adds looping sparkles over the cell, stopped. The rate is in particles a second.</summary>
    public Particles AddTwinkle(float rate)
    {
        const float Inset = 20;
        return Sparkles.Twinkle(Body, Body.Width - 2 * Inset, Body.Height - 2 * Inset, rate).AboveControls();
    }

    static RectTransform CreateTrackRoot() => Kit.Group(null, "Cell", SeasonLayout.ColumnWidth, SeasonLayout.RowHeight);

    Label AddAmount(float iconSize)
    {
        // As shares of the icon's size.
        const float FontShare = .38f, Width = 1.1f, X = .3f, Y = -.19f;
        var amount = Kit.Text(Body, "", TextStyles.Heading.At(iconSize * FontShare), iconSize * Width);
        amount.Align = Align.Right;
        amount.Rect.At(Anchors.Center, iconSize * X, iconSize * Y);
        return amount;
    }

    CanvasGroup AddLock()
    {
        const float Size = 62, X = -14, Y = -12;
        var group = AddStateIcon("Lock", Anchors.TopRight, X, Y);
        EventSprites.Slot(group.Transform, Size, "padlock").Rect.SizeDelta = new(Size);
        return group;
    }

    CanvasGroup AddCheck()
    {
        const float Size = 72, X = -20, Y = -16;
        var group = AddStateIcon("Check", Anchors.TopRight, X, Y);
        Kit.Icon(group.Transform, "check", Size).Color = Tone.Go.Light;
        return group;
    }

    CanvasGroup AddStateIcon(string name, Vector2 anchor, float x, float y) =>
        Kit.Group(Body, name).At(anchor, x, y).AddComponent<CanvasGroup>(group => group.Alpha = 0);
}
