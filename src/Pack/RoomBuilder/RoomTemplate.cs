/*
 * Assembles the page of one room under a body of fixed size and hands the parts to its
 * BuilderRoom. The models come first, then the glass, the cobwebs, the controls of furniture and
 * resident, the shutters and the plaque. That order is also the layering, as later siblings lie
 * over earlier ones. FillData closes the setup by collecting the objects and skins created before
 * it.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>One page of the cottage. The shutters cover the buttons, so nothing can be bought in a closed room.</summary>
static class RoomTemplate
{
    /// <summary>
    /// Size of the body, which the shutters share: each is 308 wide, so the two meet in the middle.
    /// </summary>
    const float Width = 616, Height = 660;

    /// <returns>The room's models.</returns>
    public static RoomModel Add(RectTransform page, RoomPlan plan, Material gloom)
    {
        var body = Kit.Group(page, "Body", Width, Height);
        var model = new RoomModel(body, plan);
        page.AddComponent<BuilderRoom>(room =>
        {
            // Set before AddPlaque, which takes its parent from this field.
            room.bodyRectTransform = body;
            room.glassImage = AddGlass(body);
            room.alphaGradient = gloom;
            var cobwebs = AddCobwebs(body);
            // Pairs by position and stops at the shorter list, so the model must keep the plan's
            // order and count; a piece without a partner would get no button.
            foreach (var (item, skeleton) in plan.Furniture.Zip(model.Furniture))
                RoomObjectTemplate.AddFurniture(body, item, skeleton, cobwebs);
            RoomObjectTemplate.AddResident(body, plan.Resident.RewardId, plan.Resident.Position, model.Resident.Skeleton);
            AddShutters(body);
            AddPlaque(room, plan.Name);
            room.mainAnimator = body.SceneObject.AddEventAnimator("Room");
            body.AddComponent<ClipSounds>();
            // Must stay after the furniture and the resident, because it searches the children
            // that exist at this moment.
            room.FillData();
        });
        return model;
    }

    /// <summary>Dims the room until it is complete.</summary>
    static Image AddGlass(RectTransform body)
    {
        const float Alpha = .24f;
        return Kit.Filling(body, "Glass").AddComponent<Image>(image =>
        {
            image.Color = Palette.Night.Fade(Alpha);
            // The glass spans the whole body and would otherwise catch input meant for what lies
            // under it.
            image.IsHitTestable = false;
        });
    }

    static SceneObject AddCobwebs(RectTransform body)
    {
        const float Inset = 65, QuarterTurn = 90;
        var root = Kit.Filling(body, "Cobwebs");
        EventSprites.Add(root, "cobweb").Rect.At(Anchors.TopLeft, Inset, -Inset);
        // The same picture serves both corners: a quarter turn clockwise fits the top left web
        // into the top right.
        EventSprites.Add(root, "cobweb").Rect.At(Anchors.TopRight, -Inset, -Inset).LocalAngles = new(0, 0, -QuarterTurn);
        return root.SceneObject;
    }

    static void AddShutters(RectTransform body)
    {
        const float LockY = 10, LockScale = 1.3f;
        var gate = Kit.Filling(body, "Gate");
        AddShutter("Left", Shutters.Left, Anchors.Left);
        AddShutter("Right", Shutters.Right, Anchors.Right);
        EventSprites.Add(gate, "padlock", "Lock").Rect.At(Anchors.Center, 0, LockY).LocalScale = new(LockScale);

        void AddShutter(string name, Action<Painter> paint, Vector2 hinge)
        {
            var shutter = Kit.Panel(gate, paint, Width / 2, Height, name).Rect;
            // Pivot and anchor are both on the outer edge, so offset 0 puts the shutter flush with
            // the side, and any turn or scaling keeps that edge in place.
            shutter.Pivot = hinge;
            shutter.At(hinge, 0, 0);
        }
    }

    static void AddPlaque(BuilderRoom room, string name)
    {
        const float Y = -14, NameWidth = 340, NameHeight = 72, BarWidth = 250, BarHeight = 22, BarY = -50, StarSize = 76, StarY = -58;
        var plaque = Kit.Group(room.bodyRectTransform, "Plaque").At(Anchors.Top, 0, Y);
        var progress = BarFill.Make(plaque, BarWidth, BarHeight, Tone.Gold);
        progress.Groove.At(Anchors.Center, 0, BarY);
        room.progressFillImage = progress;
        // This name lasts only until BuilderRoom.Initialize, which writes the one from the room's
        // settings or a fallback text.
        room.roomNameLabel = Kit.Sign(plaque, name, NameWidth, NameHeight);
        // Added last to lie over the bar, whose centre is only 8 units higher.
        Kit.Icon(plaque, "star", StarSize).Rect.At(Anchors.Center, 0, StarY).Name = "Star";
    }
}
