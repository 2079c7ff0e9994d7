using Art;
using Art.Controls;
using Content;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Metagame;

/// <summary>Builds the strip with the levels: stations on a board, joined by planks.</summary>
static class LevelChainTemplate
{
    public const string Confetti = "effects/LobbyConfetti";

    /// <summary>Where the strip rests, as its animation counts.</summary>
    const float Rest = -498.9976f;

    const float BoardHeight = 128, Station = 82, Gap = 22, Sign = 84, SignMargin = 8;

    /// <param name="screen">Its board reaches from edge to edge.</param>
    /// <param name="height">Of its middle above the lower edge.</param>
    public static CustomLevelChainView Build(RectTransform screen, float height)
    {
        var foot = Kit.Group(screen, "Chain").At(Anchors.Bottom, 0, height - Rest);
        var strip = Kit.Group(foot, "Strip", Canvas.Width, BoardHeight).At(Anchors.Center, 0, Rest);
        var board = Kit.Ground(strip, static paint => Surfaces.Wood(paint, paint.Area, 20, joints: false), 1200, BoardHeight, "Board");
        board.IsHitTestable = false;
        board.Bleeds = true;
        // The way as it is planned, under the part that is built.
        Kit.Link(strip, Canvas.Width - 2 * Sign, false);
        var row = Kit.Group(strip, "Row", 0, BoardHeight);
        row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Spacing = Gap;
            group.FitsWidth = true;
            group.Alignment = Anchors.Center;
        });
        var here = AddSign(strip, Anchors.Left, 1);
        var next = AddSign(strip, Anchors.Right, -1);
        var glints = AddGlints(strip);
        var moves = strip.AddComponent<LevelChainViewAnimation>(animation =>
        {
            animation.startPositionY = Rest;
            animation.confettiFXPrefab = Assets.Load<SceneObject>(Confetti)!;
            // The last value is the time; a curve that goes beyond it lets the strip swing a little too far.
            animation.scaleInAnimationCurveAndTime = new(new CurveKey(0, 0), new CurveKey(.28f, .44f), new CurveKey(.4f, .4f));
            animation.scaleOutAnimationCurveAndTime = new(new CurveKey(0, 0), new CurveKey(.35f, .35f));
        });
        return strip.AddComponent<CustomLevelChainView>(view =>
        {
            view.horizontalLayoutGroupRectTransform = row;
            view.maxRowWidth = Canvas.Width - 2 * (Sign + SignMargin);
            view.viewBackground = board;
            view.currentChainIcon = here;
            view.nextChainIcon = next;
            view.origin = MakeStation(row);
            view.levelChainViewAnimation = moves;
            view.metagameParticlesStarter = glints;
        });
    }

    public static void Register() => Assets.Register(Confetti, () =>
    {
        var burst = RectTransform.Make("Confetti");
        burst.SceneObject.Layer = Layers.Interface;
        Kit.Confetti(burst, 40, 60, static scraps => (scraps.PlaysAtOnce, scraps.Speed) = (true, (2, 6)));
        return burst.SceneObject;
    });

    static Image AddSign(RectTransform strip, Vector2 edge, int side)
    {
        var sign = Kit.Group(strip, "Sign", Sign, Sign).At(edge, side * (Sign / 2 + SignMargin), 0);
        return sign.AddComponent<Image>(image =>
        {
            image.PreservesAspect = true;
            image.IsHitTestable = false;
        });
    }

    static LevelChainItem MakeStation(RectTransform row)
    {
        var station = Kit.Group(row, "Level", Station, BoardHeight);
        // From the edge of the station before to below this one.
        var link = Kit.Link(station, Gap + 24, true);
        link.Rect.At(Anchors.Left, 0, 0);
        var main = AddPicture(station);
        var mask = AddPicture(station);
        var number = Kit.Text(station, "", TextStyles.Count.At(38), 60);
        number.Rect.At(Anchors.Center, 0, 5);
        var marker = Kit.Icon(station, "hero", 74);
        marker.Rect.At(Anchors.Top, 0, 14);
        station.SceneObject.SetActive(false);
        return station.AddComponent<LevelChainItem>(item =>
        {
            item.mainImage = main;
            item.maskImage = mask;
            item.number = number;
            item.marker = marker.SceneObject;
            item.link = link.SceneObject;
        });

        static Image AddPicture(RectTransform station) => Kit.Group(station, "Picture", 128, 128)
            .AddComponent<Image>(image => image.IsHitTestable = false);
    }

    /// <summary>Sparks of light that rise from the board.</summary>
    static MetagameParticlesStarter AddGlints(RectTransform strip)
    {
        var at = Kit.Group(strip, "Glints");
        at.SceneObject.Layer = Layers.Interface;
        var glints = at.AddComponent<Particles>(shown =>
        {
            shown.PlaysAtOnce = false;
            shown.IsLooping = true;
            shown.Rate = 3;
            shown.Duration = 3;
            shown.Source = ParticleSource.Box;
            shown.SourceSize = new(7, .9f, 0);
            shown.Speed = (.1f, .3f);
            shown.Lifetime = (1.2f, 2.4f);
            shown.Size = (.05f, .13f);
            shown.Fade = Gradient.FadeInOut;
            shown.StartColor = Palette.Gold;
            shown.IsAdditive = true;
            shown.SortingOrder = 1;
        });
        return strip.AddComponent<MetagameParticlesStarter>(starter => starter.particles = [glints]);
    }
}
