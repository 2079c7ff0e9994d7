/*
 * Assembles the lobby's level strip as an object tree and returns its view with the references it
 * needs. Build makes the board, the dotted path, the item row, the two line icons and the glints,
 * then hands them to a LevelChainViewAnimation and a CustomLevelChainView, both on the strip
 * object. Register supplies the confetti that Build loads by name, so it has to run before Build
 * does; LobbyContent calls it ahead of registering the lobby room. Sizes are canvas units, and the
 * row, icons and board share the same constants, so changing one moves the others.
 */
using Art;
using Art.Controls;
using Content;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Metagame;

/// <summary>The template of the level strip: icons on a board, joined by planks.</summary>
static class LevelChainTemplate
{
    public const string Confetti = "effects/LobbyConfetti";

    /// <summary>The strip's resting anchored Y, which its animation returns to.</summary>
    const float RestY = -498.9976f;

    /// <summary>How far the board reaches past the line icons: enough for its rounded ends to leave an upright window.</summary>
    const float BoardOverhang = 40;

    const float BoardHeight = 128, ItemWidth = 82, Gap = 22, LineIconSize = 84, LineIconMargin = 8;

    /// <param name="screen">The parent.</param>
    /// <param name="y">The distance of its centre above the bottom edge.</param>
    public static CustomLevelChainView Build(RectTransform screen, float y)
    {
        // The animation slides the strip to absolute anchored Y values, so the strip must rest at
        // RestY wherever it appears on screen. This parent absorbs the difference: for y = 262 it
        // sits at 760.9976, and the strip's -498.9976 brings the centre back to 262.
        var foot = Kit.Group(screen, "Chain").At(Anchors.Bottom, 0, y - RestY);
        var strip = Kit.Group(foot, "Strip", Canvas.Width, BoardHeight).At(Anchors.Center, 0, RestY);
        var board = Kit.Panel(strip, static paint => Surfaces.Wood(paint, paint.Area, 20, joints: false),
            Canvas.Width, BoardHeight, "Board");
        board.IsHitTestable = false;
        // The board can be wider than the canvas, see additionalViewWIdth below.
        board.IgnoresScreenClip = true;
        // The dotted path under the planks.
        Kit.Link(strip, Canvas.Width - 2 * LineIconSize, false);
        var row = Kit.Group(strip, "Row", 0, BoardHeight);
        row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Spacing = Gap;
            // The row starts with no width and takes it from its items: five need 5 * 82 + 4 * 22
            // = 498 units.
            group.FitsWidth = true;
            group.Alignment = Anchors.Center;
        });
        var current = AddLineIcon(strip, Anchors.Left, 1);
        var next = AddLineIcon(strip, Anchors.Right, -1);
        var glints = AddGlints(strip);
        var tweens = strip.AddComponent<LevelChainViewAnimation>(animation =>
        {
            animation.startPositionY = RestY;
            animation.confettiFXPrefab = Assets.Load<SceneObject>(Confetti)!;
            // The last key's value is the duration; a curve that exceeds it overshoots.
            animation.scaleInAnimationCurveAndTime = new(new CurveKey(0, 0), new CurveKey(.28f, .44f), new CurveKey(.4f, .4f));
            // Slide divides the curve by its last value. The scale-in therefore lasts .4 seconds
            // and peaks at .44 / .4 = 1.1, a tenth past its target, before settling; this one runs
            // straight to its target in .35 seconds.
            animation.scaleOutAnimationCurveAndTime = new(new CurveKey(0, 0), new CurveKey(.35f, .35f));
        });
        return strip.AddComponent<CustomLevelChainView>(view =>
        {
            view.horizontalLayoutGroupRectTransform = row;
            // Leaves 92 units at both ends, just the space a line icon and its margin take up.
            view.maxRowWidth = Canvas.Width - 2 * (LineIconSize + LineIconMargin);
            view.viewBackground = board;
            // Comes to 264. Added to the widest row it gives Canvas.Width + 80, which puts the
            // board's ends 40 units beyond the screen on either side.
            view.additionalViewWIdth = 2 * (LineIconSize + LineIconMargin + BoardOverhang);
            view.currentChainIcon = current;
            view.nextChainIcon = next;
            view.origin = AddItem(row);
            view.levelChainViewAnimation = tweens;
            view.metagameParticlesStarter = glints;
        });
    }

    /// <summary>
    /// The burst plays as soon as a copy is enabled, so Celebrate in LevelChainViewAnimation only
    /// has to instantiate it.
    /// </summary>
    public static void Register() => Assets.Register(Confetti, () =>
    {
        var burst = RectTransform.Make("Confetti");
        burst.SceneObject.Layer = Layers.Interface;
        Kit.Confetti(burst, order: 40, count: 60, static confetti =>
        {
            confetti.PlaysOnEnable = true;
            confetti.Speed = (2, 6);
        });
        return burst.SceneObject;
    });

    static Image AddLineIcon(RectTransform strip, Vector2 edge, int side)
    {
        var icon = Kit.Picture(strip, "Sign", LineIconSize, LineIconSize);
        // The side points inwards from the edge: the left icon's centre is at 84 / 2 + 8 = 50, the
        // right one's at -50.
        icon.Rect.At(edge, side * (LineIconSize / 2 + LineIconMargin), 0);
        return icon;
    }

    /// <summary>
    /// Builds the item the view uses as its origin. Children are added from back to front, so the
    /// mask covers the main image and the number and marker lie over both. SetStatus uses these
    /// references without null checks, so they must be assigned before it is called.
    /// </summary>
    static LevelChainItem AddItem(RectTransform row)
    {
        const float IconSize = 128, LinkOverlap = 24, NumberWidth = 60, NumberY = 5, MarkerSize = 74, MarkerY = 14;
        var itemRoot = Kit.Group(row, "Level", ItemWidth, BoardHeight);
        // It reaches from the previous icon's edge to below this icon.
        var link = Kit.Link(itemRoot, Gap + LinkOverlap, true);
        link.Rect.At(Anchors.Left, 0, 0);
        var main = AddImage(itemRoot);
        var mask = AddImage(itemRoot);
        var number = Kit.Text(itemRoot, "", TextStyles.Count.At(FontSizes.XLarge), NumberWidth);
        number.Rect.At(Anchors.Center, 0, NumberY);
        var marker = Kit.Icon(itemRoot, "hero", MarkerSize);
        marker.Rect.At(Anchors.Top, 0, MarkerY);
        itemRoot.SceneObject.SetActive(false);
        return itemRoot.AddComponent<LevelChainItem>(item =>
        {
            item.mainImage = main;
            item.maskImage = mask;
            item.number = number;
            item.marker = marker.SceneObject;
            item.link = link.SceneObject;
        });

        // The picture is wider than the item's layout cell: 128 against 82. With items 104 apart,
        // neighbouring pictures overlap by 24 units.
        static Image AddImage(RectTransform itemRoot) => Kit.Group(itemRoot, "Picture", IconSize, IconSize)
            .AddComponent<Image>(image => image.IsHitTestable = false);
    }

    /// <summary>Sparks of light that rise from the board.</summary>
    static MetagameParticlesStarter AddGlints(RectTransform strip)
    {
        var at = Kit.Group(strip, "Glints");
        at.SceneObject.Layer = Layers.Interface;
        var glints = at.AddComponent<Particles>(particles =>
        {
            // The starter on the strip plays the glints when it is enabled, so they don't start by
            // themselves.
            particles.PlaysOnEnable = false;
            particles.IsLooping = true;
            particles.Rate = 3;
            particles.Duration = 3;
            particles.Shape = EmitterShape.Box;
            particles.ShapeSize = new(Canvas.Width, BoardHeight, 0);
            particles.Speed = (.1f, .3f);
            particles.Lifetime = (1.2f, 2.4f);
            particles.Size = (.05f, .13f);
            particles.ColorOverLifetime = Gradient.FadeInOut;
            particles.StartColor = Palette.Gold;
            particles.IsAdditive = true;
            particles.SortingOrder = 1;
        });
        return strip.AddComponent<MetagameParticlesStarter>(starter => starter.particles = [glints]);
    }
}
