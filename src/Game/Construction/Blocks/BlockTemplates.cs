using Engine;
using Engine.Physics;
using Engine.Rendering;
using Modules.General.HelperClasses;
using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>Builds the template of each kind of block: its model, which must be the first child, its body and its colliders.</summary>
static class BlockTemplates
{
    const float Thickness = .2f, TouchThickness = .6f, Depth = .9f;

    /// <summary>
    /// A block's solid reaches far to the front and the back. Otherwise the shortest way out of an overlap with a falling cart may
    /// lie across the plane that both are locked to, and the solver flings them apart at any speed.
    /// </summary>
    const float SolidDepth = 6;

    /// <summary>Wide enough for two balloons or weights side by side.</summary>
    const float HangingTouchWidth = .95f;

    const float BalloonDrag = .5f;

    public static void Build(SceneObject root, BlockKind kind)
    {
        root.Layer = ConstructionLayers.Road;
        var block = AddBlock(root, kind.Type);
        block.ID = kind.Id;
        block.BlockType = kind.Type;
        block.UserCanMove = !kind.IsForDesigners;
        if (block.UserCanMove) block.Icon = Assets.Load<Sprite>($"icons/block-{kind.Id}");
        if (kind.Type == TypeOfBlock.Connection)
        {
            block.OldIcon = block.Icon;
            block.Icon = Assets.Load<Sprite>($"icons/block-{kind.Id}-painted");
        }
        block.OriginalConstructionBlock = AssetLink.To(kind.AssetPath);
        block.ConnectionPoints = [.. kind.Cells];
        block.MovePoints = kind.CanBeWalked ? [.. kind.Cells] : [];
        var last = kind.Cells[^1];
        block.DraggingAnchor = new Vector2(last.X, last.Y) / 2;

        var model = new SceneObject("Look", root.Transform).Transform;
        float drag = kind.Type == TypeOfBlock.Balloon ? BalloonDrag : FreeDrag;
        root.AddComponent<Body>(body =>
        {
            body.Mass = kind.Mass;
            body.HasGravity = kind.Type != TypeOfBlock.Balloon;
            body.Kinematic = true;
            body.IsFlat = true;
            body.StaysAwake = true;
            body.Drag = drag;
            body.AngularDrag = drag;
        });
        AddBox("Shape", Thickness, ConstructionLayers.Road, isTrigger: false);
        var touch = AddBox("Touch", TouchThickness, Layers.Default, isTrigger: true);
        if (kind.IsAttachment)
        {
            touch.Transform.LocalPosition = new(kind.Grip, 0);
            touch.Size = new(HangingTouchWidth, MathF.Abs(kind.Grip.Y) * 2 + TouchThickness, Depth);
        }
        BlockModels.Add(model, block, kind);
        block.PlacingFX = Effect(ConstructionEffects.Placing);
        block.DestroyingFX = Effect(ConstructionEffects.Removing);
        if (!kind.IsAttachment && !kind.IsForDesigners) block.WoodChipsFX = Effect(ConstructionEffects.Chips);
        // A bolt has no length that could bend.
        if (!kind.IsAttachment && kind.Cells.Length > 1)
        {
            if (!kind.IsForDesigners) block.WoodenPartFXs = [AddChips(ConstructionEffects.LocalChips)];
            block.MetallicPartFXs = [AddChips(ConstructionEffects.MetalChips)];
        }

        SceneObject AddChips(string effect) => EngineObject.Instantiate(Effect(effect), root.Transform, prepare: chips =>
        {
            chips.Transform.LocalPosition = new(block.DraggingAnchor, 0);
            chips.SetActive(false);
        });

        BoxCollider AddBox(string name, float thickness, int layer, bool isTrigger)
        {
            var shape = new SceneObject(name, root.Transform) { Layer = layer };
            shape.Transform.LocalPosition = new(block.DraggingAnchor, 0);
            shape.Transform.LocalAngles = new(0, 0, ConstructionUtils.AngleToHorinzont(block.DraggingAnchor));
            float length = MathF.Max(block.DraggingAnchor.Length() * 2, thickness);
            return shape.AddComponent<BoxCollider>(box =>
            {
                box.Size = new(length, thickness, isTrigger ? Depth : SolidDepth);
                box.IsTrigger = isTrigger;
            });
        }
    }

    static SceneObject Effect(string name) => Assets.Load<SceneObject>(name)!;

    static ConstructionBlock AddBlock(SceneObject root, TypeOfBlock type) => type switch
    {
        TypeOfBlock.Balloon => root.AddComponent<ConstructionBlockBalloon>(),
        TypeOfBlock.Weight => root.AddComponent<ConstructionBlockWeight>(),
        TypeOfBlock.Portal => root.AddComponent<ConstructionBlockPortal>(),
        _ => root.AddComponent<ConstructionBlock>(),
    };
}
