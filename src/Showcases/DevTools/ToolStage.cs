/*
 * Builds the scene that the tool showcases adjust: a camera with saved views, a spinning cube, a
 * ball, a dot, a wavy line, a moving trail, and a canvas with badges, labels and a log line. The
 * constructor does all the work, and the public fields then hand the parts to the menus. The
 * canvas and materials come from field initialisers, so they exist before the constructor body
 * uses them. Objects stand in world units through Place, while Badge and Text measure from the
 * bottom of the canvas.
 */
using Art;
using Art.Controls;
using DevMenu;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using UaMenu.V2;

namespace Showcases.DevTools;

/// <summary>The small scene that the tool showcases tune: one thing of each colourable kind, in the half that a menu leaves free.</summary>
sealed class ToolStage
{
    const float LogHeight = 90, TextWidth = 330, TextY = 150, BadgeX = 290, BadgeY = 560, BadgeSize = 70;

    /// <summary>
    /// Two instances, so that cube and ball can be recoloured independently.
    /// </summary>
    public readonly Material CubeMaterial = new(Materials.Toy()), BallMaterial = new(Materials.Toy());
    public readonly Camera Camera;
    public readonly Transform Cube, Ball;
    public readonly Rotator Spin;
    public readonly LineRenderer Line;
    public readonly TrailRenderer Trail;
    public readonly SpriteRenderer Sprite;
    public readonly Canvas Canvas = Canvas.Make("Stage");
    public readonly Image[] Badges;
    public readonly Label PlainText, RichText;

    public ToolStage()
    {
        Camera = Diorama.AddCamera(LightingPresets.Day, Vector2.Zero, halfHeight: 7, new());
        // The next lines turn the diorama camera into a plain perspective one. Clearing to a
        // colour is what makes Background visible, and the menus change that value.
        Camera.Lens = null;
        Camera.Orthographic = false;
        Camera.Clear = ClearMode.Color;
        Camera.Background = Color.Hex(0x5C7FA8);
        // Set before AddCameraPresets, whose first Save is meant to record this view as "Front".
        Camera.Transform.Position = new(0, 2.6f, -11);
        Recorder = Camera.AddComponent<StaticCameraPresets>();
        AddCameraPresets();

        Cube = Place("Cube", -2.2f, 0);
        Spin = Cube.Show("Mesh", mesh => mesh.Paint(Color.White).Box(1.3f, 1.3f, 1.3f, .1f), CubeMaterial)
            .AddComponent<Rotator>(rotator => rotator.speed = new(15, 40, 0));
        Ball = Place("Ball", 2.2f, 0);
        Ball.Show("Mesh", mesh => mesh.Paint(Color.White).Ball(Vector3.Zero, new(.8f), around: 32), BallMaterial);
        Sprite = Place("Sprite", 0, 1.7f).Dot(Vector3.Zero, .4f, Color.White);
        Line = Place("Line", 0, -1.6f).AddComponent<LineRenderer>(line =>
        {
            line.StartWidth = .25f;
            line.EndWidth = .25f;
            // Range(-15, 31) yields -15 to 15, so 31 points run from x = -3 to 3. The sine covers
            // 18 radians, nearly three waves, at a height of .15.
            line.SetPoints([.. Enumerable.Range(-15, 31).Select(i => new Vector3(i * .2f, .15f * MathF.Sin(i * .6f), 0))]);
        });
        Trail = Place("Trail", 0, 0).AddComponent<TrailRenderer>(trail => trail.Lifetime = 3);
        Trail.AddComponent<TrailMover>();

        Badges = [Badge(-BadgeX, Color.White), Badge(BadgeX, Palette.Gold)];
        // The labels are TextWidth wide and centred half that to either side, at -165 and 165, so
        // they meet in the middle without overlapping.
        PlainText = Text("Plain text", -TextWidth / 2);
        PlainText.IsPlain = true;
        RichText = Text("Rich {star} text", TextWidth / 2);
        var log = Kit.Text(Canvas.Transform, "", new(22, Color.White) { Font = Font.Plain }, Canvas.Width, LogHeight);
        log.IsPlain = true;
        // Raised by half its height, so that a centred box rests on the bottom edge of the canvas.
        log.Rect.At(Anchors.Bottom, 0, LogHeight / 2);
        log.AddComponent<LogTail>();
    }

    public StaticCameraPresets Recorder { get; }

    static Transform Place(string name, float x, float y)
    {
        var place = new SceneObject(name).Transform;
        place.Position = new(x, y, 0);
        return place;
    }

    void AddCameraPresets()
    {
        // Save takes its name from aliasEditor, so the name is set first. Afterwards it is changed
        // to "My view", ready as the suggestion for the next save from a menu.
        Recorder.aliasEditor = "Front";
        Recorder.Save();
        Recorder.aliasEditor = "My view";
        var presets = StaticCameraPresetsStorage.Instance.CameraPresets;
        presets.Add(new() { alias = "From the side", position = new(-8, 5, -8), rotation = new(11, 45, 0), cameraSize = 60 });
        // Has no alias, and is orthographic, so the list also covers an unnamed preset and the
        // other projection.
        presets.Add(new() { position = new(0, 3, -11), isOrthographic = true, cameraSize = 8 });
    }

    Image Badge(float x, Color color) => RectTransform.Make("Badge", Canvas.Transform).At(Anchors.Bottom, x, BadgeY, BadgeSize, BadgeSize)
        .AddComponent<Image>(image =>
        {
            image.Color = color;
            image.Radius = BadgeSize / 4;
        });

    Label Text(string text, float x)
    {
        var label = Kit.Text(Canvas.Transform, text, new(40, Color.White), TextWidth);
        label.Rect.At(Anchors.Bottom, x, TextY);
        return label;
    }
}
