using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// A reward of the season in its frame. Its state is told by one of three marks, which begin unseen: a lock, the plank that
/// claims it, or a check.
/// </summary>
public sealed class SeasonCellLayout
{
    public const string ReadyPlank = "plank-ready", WaitingPlank = "plank-waiting";

    SeasonCellLayout(RectTransform root, string picture, string spentPicture, float iconSize)
    {
        Root = root;
        Picture = picture;
        SpentPicture = spentPicture;
        Body = Kit.Group(root, "Body").At(Anchors.Center, 0, 12);
        var glow = Fittings.Plate(Body, BlockCard.PaintGlow, 0, 0, "Glow");
        Back = EventSprites.Add(Body, picture, "Back");
        Body.SizeDelta = Back.Rect.Size;
        glow.Fill(4);
        // Larger than a currency's icon, because the cell scales a figure down.
        Icon = EventSprites.Slot(Body, iconSize + 36);
        Icon.Frame().At(Anchors.Center, 0, 9);
        Amount = Kit.Text(Body, "", TextStyles.Heading.At(iconSize * .38f), iconSize * 1.1f);
        Amount.Align = Align.Right;
        Amount.Rect.At(Anchors.Center, iconSize * .3f, -iconSize * .19f);

        Lock = AddMark("Lock", Anchors.TopRight, -14, -12);
        EventSprites.Slot(Lock.Transform, 62, "padlock").Rect.SizeDelta = new(62);
        Check = AddMark("Check", Anchors.TopRight, -20, -16);
        Kit.Icon(Check.Transform, "check", 72).Color = Tone.Go.Light;
        Plank = AddMark("Plank", Anchors.Bottom, 0, 2);
        PlankBack = EventSprites.Add(Plank.Transform, ReadyPlank);
        PlayIcon = Kit.Icon(Plank.Transform, "play", 32);
        PlayIcon.Rect.At(Anchors.Center, -52, 3);
        // No claim plays a video.
        PlayIcon.SceneObject.SetActive(false);
        Kit.Text(Plank.Transform, "CLAIM", TextStyles.Button.At(29), 104).Rect.At(Anchors.Center, 0, 3);

        Claim = Fittings.TouchArea(Body, "Claim");
        Claim.Rect.Fill(0, 0, 0, -26);
        NotReached = Fittings.TouchArea(Body, "Not Reached");
        Finger = Fittings.Finger(Body).At(Anchors.Bottom, 64, 10).SceneObject;
        Finger.SetActive(false);
        Announcer = new(Kit.Group(Body, "Tip").At(Anchors.Center, 0, -20), "Claim the rewards below first!");
        Burst = Sparkles.Burst(Body, 18, 4).Lifted();
        Animator = root.SceneObject.AddEventAnimator("SeasonCell");
    }

    public static SeasonCellLayout Free() => new(InColumn(), "cell-free", "cell-spent", 96);

    public static SeasonCellLayout Pass() => new(InColumn(), "cell-pass", "cell-spent", 96);

    /// <summary>The main reward or the bonus, under a ribbon.</summary>
    public static SeasonCellLayout Grand(string name)
    {
        var cell = new SeasonCellLayout(Kit.Group(null, name).At(Anchors.Bottom, 0, 140), "cell-grand", "cell-grand-spent", 180);
        var beam = Fittings.Plate(cell.Root, SeasonPanels.Beam, 540, 22, "Beam").At(Anchors.Center, 0, -106);
        beam.SiblingIndex = 0;
        Fittings.Plate(cell.Root, SeasonPanels.Ladder, 62, 36, "Ladder").At(Anchors.Center, 0, -124).SiblingIndex = 0;
        var window = Kit.Group(cell.Back.Transform, "Window").Fill(24, 16, 24, 25);
        window.AddComponent<RectMask>();
        Kit.Rays(window, 560);
        Kit.Ribbon(cell.Body, name).Rect.At(Anchors.TopLeft, 84, -8);
        return cell;
    }

    public string Picture { get; }
    public string SpentPicture { get; }

    public RectTransform Root { get; }

    /// <summary>All that is seen; it goes over the veil during the lesson.</summary>
    public RectTransform Body { get; }

    /// <summary>Knows "CanClaim", "Idle" and "Lock", and holds still while "AnimationLock" is set.</summary>
    public Animator Animator { get; }

    public Image Back { get; }
    public Image Icon { get; }
    public Label Amount { get; }

    public CanvasGroup Lock { get; }
    public CanvasGroup Check { get; }
    public CanvasGroup Plank { get; }
    public Image PlankBack { get; }
    public Image PlayIcon { get; }

    public Button Claim { get; }
    public Button NotReached { get; }
    public SceneObject Finger { get; }
    public AnnouncerLayout Announcer { get; }
    public Particles Burst { get; }

    /// <summary>Glints over the cell, so many a second, that wait to be played.</summary>
    public Particles AddTwinkle(float rate) => Sparkles.Twinkle(Body, Body.Width - 40, Body.Height - 40, rate).Lifted();

    static RectTransform InColumn() => Kit.Group(null, "Cell", 224, SeasonLayout.Row);

    CanvasGroup AddMark(string name, Vector2 corner, float x, float y) =>
        Kit.Group(Body, name).At(corner, x, y).AddComponent<CanvasGroup>(group => group.Alpha = 0);
}
