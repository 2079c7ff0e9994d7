using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>One page of the cottage. The shutters cover the buttons, so nothing can be bought in a closed room.</summary>
public sealed class RoomLayout
{
    const float Width = 616, Height = 660, GloomAlpha = .24f, BubbleWidth = 132, BubbleHeight = 124, PreviewSize = 108;
    const float PlaqueY = -14, NameWidth = 340, NameHeight = 72, BarWidth = 250, BarHeight = 22, BarY = -50, StarSize = 76, StarY = -58;

    /// <summary>Above the floor, in world units.</summary>
    const float PreviewHeight = 1.1f;

    internal RoomLayout(RectTransform page, RoomPlan plan)
    {
        Page = page;
        Plan = plan;
        Body = Kit.Group(page, "Body", Width, Height);
        Model = new(Body, plan);
        Glass = Kit.Filling(Body, "Glass").AddComponent<Image>(image =>
        {
            image.Color = Palette.Night.Fade(GloomAlpha);
            image.IsHitTestable = false;
        });
        Cobwebs = AddCobwebs();
        Buttons = [.. plan.Furniture.Select(item => new BuyButtonLayout(AddAnchor(item.Key, item.Position, item.ButtonHeight)))];

        ResidentRoot = AddAnchor("Resident", plan.Resident.Position, PreviewHeight);
        var bubble = Kit.Speech(Kit.Group(ResidentRoot, "Body"), "", BubbleWidth, BubbleHeight, tail: .5f);
        PreviewIcon = EventSprites.Slot(bubble.Transform, PreviewSize);
        PreviewButton = bubble.AddComponent<Button>();
        PreviewAnimator = ResidentRoot.SceneObject.AddEventAnimator("Popping");

        AddShutters();
        var plaque = Kit.Group(Body, "Plaque").At(Anchors.Top, 0, PlaqueY);
        Progress = BarFill.Make(plaque, BarWidth, BarHeight, Tone.Gold);
        Progress.Groove.At(Anchors.Center, 0, BarY);
        Name = Kit.Sign(plaque, plan.Name, NameWidth, NameHeight);
        Kit.Icon(plaque, "star", StarSize).Rect.At(Anchors.Center, 0, StarY).Name = "Star";
        Animator = Body.SceneObject.AddEventAnimator("Room");
    }

    public RoomPlan Plan { get; }
    public RectTransform Page { get; }
    public RectTransform Body { get; }
    public RoomModel Model { get; }

    /// <summary>Triggers: "Open" and "Complete", and "Opened" and "Completed" for the same states without animation.</summary>
    public Animator Animator { get; }

    public Label Name { get; }
    public BarFill Progress { get; }

    /// <summary>Dims the room until it is complete.</summary>
    public Image Glass { get; }

    /// <summary>Deactivated when the room is complete.</summary>
    public SceneObject Cobwebs { get; }

    /// <summary>One for each object of the plan, in its order.</summary>
    public IReadOnlyList<BuyButtonLayout> Buttons { get; }

    /// <summary>Where the resident appears. His preview is shown there until then.</summary>
    public RectTransform ResidentRoot { get; }
    public Image PreviewIcon { get; }
    public Button PreviewButton { get; }

    /// <summary>Triggers: "Show", "Shown", "Hide" and "Hidden".</summary>
    public Animator PreviewAnimator { get; }

    /// <summary>A UI anchor over a point of the model. Position and height are in world units.</summary>
    RectTransform AddAnchor(string name, Vector3 position, float height)
    {
        var onPage = RoomModel.OnPage(position + new Vector3(0, height, 0));
        return Kit.Group(Body, name).At(Anchors.Center, onPage.X, onPage.Y);
    }

    SceneObject AddCobwebs()
    {
        const float Inset = 65, QuarterTurn = 90;
        var root = Kit.Filling(Body, "Cobwebs");
        EventSprites.Add(root, "cobweb").Rect.At(Anchors.TopLeft, Inset, -Inset);
        EventSprites.Add(root, "cobweb").Rect.At(Anchors.TopRight, -Inset, -Inset).LocalAngles = new(0, 0, -QuarterTurn);
        return root.SceneObject;
    }

    void AddShutters()
    {
        const float LockY = 10, LockScale = 1.3f;
        var gate = Kit.Filling(Body, "Gate");
        AddShutter("Left", Shutters.Left, Anchors.Left);
        AddShutter("Right", Shutters.Right, Anchors.Right);
        EventSprites.Add(gate, "padlock", "Lock").Rect.At(Anchors.Center, 0, LockY).LocalScale = new(LockScale);

        void AddShutter(string name, Action<Painter> paint, Vector2 hinge)
        {
            var shutter = Kit.Panel(gate, paint, Width / 2, Height, name).Rect;
            shutter.Pivot = hinge;
            shutter.At(hinge, 0, 0);
        }
    }
}
