using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>One page of the cottage. The shutters lie over the buttons, so nothing can be bought in a closed room.</summary>
public sealed class RoomLayout
{
    static readonly Vector2 opening = new(616, 660);

    internal RoomLayout(RectTransform page, RoomPlan plan)
    {
        Page = page;
        Plan = plan;
        Body = Kit.Group(page, "Body", opening.X, opening.Y);
        Model = new(Body, plan);
        Glass = Kit.Filling(Body, "Glass").AddComponent<Image>(image =>
        {
            image.Color = Palette.Night.Fade(.24f);
            image.IsHitTestable = false;
        });
        Cobwebs = Kit.Filling(Body, "Cobwebs").SceneObject;
        EventSprites.Add(Cobwebs.Transform, "cobweb").Rect.At(Anchors.TopLeft, 65, -65);
        EventSprites.Add(Cobwebs.Transform, "cobweb").Rect.At(Anchors.TopRight, -65, -65).LocalAngles = new(0, 0, -90);
        Buttons = [.. plan.Furniture.Select(thing => new BuyButtonLayout(Over(thing.Key, thing.Position, thing.ButtonHeight)))];

        ResidentPlace = Over("Resident", plan.Resident.Place, 1.1f);
        var bubble = Kit.Speech(Kit.Group(ResidentPlace, "Body"), "", 132, 124, .5f);
        PreviewIcon = EventSprites.Slot(bubble.Transform, 108);
        PreviewButton = bubble.AddComponent<Button>();
        PreviewAnimator = ResidentPlace.SceneObject.AddEventAnimator("Popping");

        AddShutters();
        var plaque = Kit.Group(Body, "Plaque").At(Anchors.Top, 0, -14);
        Progress = BarFill.Make(plaque, 250, 22, Tone.Gold);
        Progress.Groove.At(Anchors.Center, 0, -50);
        Name = Kit.Sign(plaque, plan.Name, 340, 72);
        Kit.Icon(plaque, "star", 76).Rect.At(Anchors.Center, 0, -58).Name = "Star";
        Animator = Body.SceneObject.AddEventAnimator("Room");
    }

    public RoomPlan Plan { get; }
    public RectTransform Page { get; }
    public RectTransform Body { get; }
    public RoomModel Model { get; }

    /// <summary>Knows "Open" and "Complete", and "Opened" and "Completed" for the same at once.</summary>
    public Animator Animator { get; }

    public Label Name { get; }
    public BarFill Progress { get; }

    /// <summary>Dims the room until it is complete.</summary>
    public Image Glass { get; }

    /// <summary>To be switched off when the room is complete.</summary>
    public SceneObject Cobwebs { get; }

    /// <summary>One for each of the model's things.</summary>
    public IReadOnlyList<BuyButtonLayout> Buttons { get; }

    /// <summary>Where the resident appears, and his picture until then.</summary>
    public RectTransform ResidentPlace { get; }
    public Image PreviewIcon { get; }
    public Button PreviewButton { get; }

    /// <summary>Knows "Show", "Shown", "Hide" and "Hidden".</summary>
    public Animator PreviewAnimator { get; }

    RectTransform Over(string name, Vector3 place, float height)
    {
        var at = RoomModel.OnPage(place + new Vector3(0, height, 0));
        return Kit.Group(Body, name).At(Anchors.Center, at.X, at.Y);
    }

    void AddShutters()
    {
        var gate = Kit.Filling(Body, "Gate");
        AddLeaf("Left", Shutters.Left, Anchors.Left);
        AddLeaf("Right", Shutters.Right, Anchors.Right);
        EventSprites.Add(gate, "padlock", "Lock").Rect.At(Anchors.Center, 0, 10).LocalScale = new(1.3f);

        void AddLeaf(string name, Action<Painter> look, Vector2 hinge)
        {
            var leaf = Kit.Panel(gate, look, opening.X / 2, opening.Y, name).Rect;
            leaf.Pivot = hinge;
            leaf.At(hinge, 0, 0);
        }
    }
}
