using Art;
using Engine;
using Engine.Rendering;
using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>Builds the model of each kind of block, and the shadow that it shows while dragged.</summary>
static class BlockModels
{
    const float ShadowHalfHeight = .28f, DashesPerUnit = 7;

    // What belongs to the level looks weathered beside what the player brings.
    static readonly Color weathered = Color.Hex(0xCFCBD8);

    /// <summary>The colour of the balloons and weights that the player can't move.</summary>
    static readonly Color fixedBlue = Palette.Sky.Lighter(.15f);

    static readonly Lens lens = new();

    static readonly Vector2[] arrowShape =
        [new(.5f, 0), new(0, .5f), new(0, .2f), new(-.5f, .2f), new(-.5f, -.2f), new(0, -.2f), new(0, -.5f)];

    public static void Add(Transform model, ConstructionBlock block, BlockKind kind)
    {
        Vector2 from = default, to = block.DraggingAnchor * 2;
        switch (kind.Type)
        {
            case TypeOfBlock.Road:
                Show("Plank", mesh => Blocks.Plank(mesh, from, to, kind.Id.Length));
                AddArrows(model, from, to);
                break;
            case TypeOfBlock.FixedRoad:
                Show("Plank", mesh => Blocks.FixedPlank(mesh, from, to));
                AddArrows(model, from, to);
                break;
            case TypeOfBlock.FixedConnection:
                AddBolt(model);
                return;
            case TypeOfBlock.Balloon:
                AddBalloon(model, (ConstructionBlockBalloon)block);
                break;
            case TypeOfBlock.Weight:
                AddWeight((ConstructionBlockWeight)block);
                break;
            case TypeOfBlock.Portal:
                AddGates(model, (ConstructionBlockPortal)block);
                return;
            case TypeOfBlock.StaticConnection:
                model.Show("Girder", mesh => Blocks.FixedConnector(mesh, from, to), Materials.Block);
                break;
            default:
                Show("Rod", mesh => Blocks.Connector(mesh, from, to), mesh => Blocks.Connector(mesh, from, to, isPainted: true));
                break;
        }
        model.Show("Joints", mesh =>
        {
            foreach (var cell in kind.Cells) Blocks.Joint(mesh, new(cell.X, cell.Y));
        }, Materials.Block);
        model.AddComponent<StrainGlow>(glow =>
        {
            foreach (var cell in kind.Cells) glow.AddLight(new(cell.X, cell.Y, -.1f));
        });
        AddShadow(block);

        // The setting "useOldConnections" chooses between the plain rods and the painted ones.
        void Show(string name, Action<MeshBuilder> build, Action<MeshBuilder>? buildNewer = null)
        {
            var body = model.Show(name, build, Materials.Block);
            body.AddComponent<MaterialsSwitcher>(switcher =>
            {
                switcher.OldSets = SetsOf(body.Mesh);
                switcher.Sets = buildNewer == null ? switcher.OldSets : SetsOf(new(buildNewer, name));
            });
        }
    }

    /// <summary>One material set for the player's blocks, and one for the level's.</summary>
    static List<MaterialsSwitcher.MaterialsSet> SetsOf(MeshShape? mesh) =>
    [
        new() { SetID = MaterialsSwitcher.SetID.Set1, Materials = [Materials.Block], Mesh = mesh },
        new() { SetID = MaterialsSwitcher.SetID.Set2, Materials = [new(Materials.Block) { Color = weathered }], Mesh = mesh },
    ];

    /// <summary>Adds the road arrows, which point out over both ends.</summary>
    static void AddArrows(Transform model, Vector2 from, Vector2 to)
    {
        model.AddComponent<RoadArrows>(arrows =>
        {
            arrows.ArrowOnGreenMaterial = ArrowMaterial(Palette.Go);
            arrows.ArrowOnRedMaterial = ArrowMaterial(Palette.Coat);
            arrows.WaveScaleCurve = new(new(0, 1), new(.15f, 1.5f), new(.5f, 1));
            arrows.WaveRotationCurve = new(new(0, 0), new(.15f, 10), new(.3f, -10), new(.5f, 0));
            arrows.GreenArrowsAnimation = new(new(0, 0), new(.25f, 1.2f), new(.4f, 1));
            arrows.Arrow1 = Arrow(-.3f, -1);
            arrows.Arrow2 = Arrow(.35f, 1);
            arrows.Arrow3 = Arrow(.65f, 1);
            arrows.Arrow4 = Arrow(1.3f, 1);
        });

        MeshRenderer Arrow(float share, int direction)
        {
            var arrow = model.Show("Arrow", mesh => mesh.Paint(Color.White)
                .Prism(direction > 0 ? [.. arrowShape] : [.. arrowShape.Select(static point => -point)], .2f, .05f), Materials.Toy());
            arrow.Transform.LocalPosition = new(Vector2.Lerp(from, to, share), .1f);
            arrow.SceneObject.SetActive(false);
            return arrow;
        }

        static Material ArrowMaterial(Color color) => new(Materials.Toy(1.8f, .6f)) { Color = color };
    }

    /// <summary>The balloon flies at the end of its string; it is red if it is the player's, and blue if it belongs to the level.</summary>
    static void AddBalloon(Transform model, ConstructionBlockBalloon block)
    {
        var flying = new SceneObject("Balloon", block.Transform);
        var skin = flying.Transform.Show("Skin", mesh => Blocks.BalloonSkin(mesh, Palette.Coat), Materials.Toy());
        // The string's end gives the direction that the knot points to.
        skin.Transform.LocalAngles = new(-90, 0, 0);
        AddFixedLook(skin, mesh => Blocks.BalloonSkin(mesh, fixedBlue));
        block.FlyingPart = flying;
        block.KnotPart = block.Transform.Show("Knot", Blocks.BalloonKnot, Materials.Toy(1.6f), shadow: false).SceneObject;
        block.WindPower = .00005f;
        block.WindDempfer = .9f;
        var line = new SceneObject("String", block.Transform).AddComponent<LineRenderer>(line =>
        {
            line.InWorld = true;
            line.StartWidth = .035f;
            line.EndWidth = .035f;
            line.OutlineWidth = .012f;
            line.StartColor = Palette.Cream;
            line.EndColor = Palette.Cream;
            line.SortingOrder = Materials.FaceOrder;
        });
        block.Chain = block.AddComponent<PhysicalChain>(chain =>
        {
            chain.NodesCount = 6;
            chain.PerNodeOffset = new(0, .15f, 0);
            chain.LastNodeOffset = new(0, .15f, 0);
            chain.Gravity = new(0, -.0002f, 0);
            chain.LastNodeGravity = new(0, .02f, 0);
            chain.LastNodeRadius = .36f;
            chain.PerNodeOffsetRandomAmp = .12f;
            // The string is simulated in front of the road, and drawn at the road's front face.
            chain.LineViewOffset = new(0, 0, .95f);
            chain.BalloonsViewOffset = chain.LineViewOffset;
        });
        line.AddComponent<PhysicalChainLineRenderer>(renderer =>
        {
            renderer.Renderer = line;
            renderer.Chain = block.Chain;
        });
    }

    /// <summary>Chain and weight are only visuals; the mass is the block's own. A weight that belongs to the level is blue.</summary>
    static void AddWeight(ConstructionBlockWeight block)
    {
        for (int i = 0; i < WeightSwing.Links; i++)
        {
            bool isEdgeOn = i % 2 == 1;
            block.Chain.Add(block.Transform.Show("Link", mesh => Blocks.ChainLink(mesh, isEdgeOn), Materials.Toy(1.6f)).SceneObject);
        }
        var weight = block.Transform.Show("Weight", mesh => Blocks.Weight(mesh, Palette.MetalDark, Palette.Gold), Materials.Toy());
        AddFixedLook(weight, mesh => Blocks.Weight(mesh, fixedBlue, Palette.MetalDark));
        block.ChainWeight = weight.SceneObject;
        block.AddComponent<WeightSwing>(swing => swing.Block = block);
    }

    /// <summary>Gives a renderer the mesh that it shows while the player can't move its block.</summary>
    static void AddFixedLook(MeshRenderer renderer, Action<MeshBuilder> build) => renderer.AddComponent<MaterialsSwitcher>(switcher =>
    {
        switcher.Sets =
        [
            new() { SetID = MaterialsSwitcher.SetID.Set1, Mesh = renderer.Mesh },
            new() { SetID = MaterialsSwitcher.SetID.Set2, Mesh = new MeshShape(build, renderer.SceneObject.Name) },
        ];
        switcher.OldSets = switcher.Sets;
    });

    static void AddGates(Transform model, ConstructionBlockPortal block)
    {
        const float idleSpeed = 18, activeSpeed = 90;
        var center = new Vector3(0, Blocks.PortalHeight, Blocks.PortalDepth);
        block.SubobjectGatesInactivity = Gates("Idle", Gate.Idle);
        block.SubobjectGatesInput = Gates("In", Gate.In);
        block.SubobjectGatesOutput = Gates("Out", Gate.Out);
        // A gate holds like a bolt, so its foot is one.
        AddBolt(model);
        AddMotes(model, center);

        SceneObject Gates(string name, Gate gate)
        {
            var gates = new SceneObject(name, model);
            gates.Transform.Show("Stones", mesh => Blocks.Portal(mesh, default, gate), Materials.Toy());
            var swirl = gates.Transform.Show("Swirl", mesh => Blocks.Swirl(mesh, gate), Materials.Toy(0, 1));
            swirl.Transform.LocalPosition = center;
            float speed = gate switch { Gate.In => activeSpeed, Gate.Out => -activeSpeed, _ => idleSpeed };
            swirl.AddComponent<Rotator>(rotator => rotator.speed = new(0, 0, speed));
            gates.SetActive(gate == Gate.Idle);
            return gates;
        }
    }

    static void AddBolt(Transform model) => model.Show("Bolt", static mesh => Blocks.Anchor(mesh, default, lens.Tilt), Materials.Toy(1.8f));

    /// <summary>Specks of light that drift out of a gate. They are there from the first frame on.</summary>
    static void AddMotes(Transform model, Vector3 center)
    {
        var motes = new SceneObject("Motes", model).AddComponent<Particles>(particles =>
        {
            particles.Duration = 2;
            particles.Rate = 4;
            particles.Lifetime = (1.2f, 2);
            particles.Size = (.06f, .13f);
            particles.Shape = EmitterShape.Sphere;
            particles.ShapeSize = new(.35f, 0, 0);
            particles.Speed = (.1f, .25f);
            particles.StartColor = Palette.Cream;
            particles.IsAdditive = true;
            particles.SortingOrder = Materials.GlowOrder;
        });
        motes.Transform.LocalPosition = center;
        motes.AddComponent<PartsPrewarm>(prewarm => prewarm.usePrewarm = true);
    }

    /// <summary>Adds the shadow: a dashed frame on a translucent fill, as long as the block.</summary>
    static void AddShadow(ConstructionBlock block)
    {
        var shadow = new SceneObject("Shadow", block.Transform).Transform;
        // Cancels the offset that a drag adds, so that the shadow lies in the level's plane.
        shadow.LocalPosition = new(block.DraggingAnchor, BlockDrag.ShadowDepth);
        shadow.LocalAngles = new(0, 0, ConstructionUtils.AngleToHorinzont(block.DraggingAnchor));
        float half = MathF.Max(block.DraggingAnchor.Length(), ShadowHalfHeight);
        var fill = Palette.Mix(Palette.Cream, Palette.Go, .55f).WithAlpha(.55f);
        Line(2 * ShadowHalfHeight, fill, Materials.SignalOrder + 3, new(-half, 0, 0), new(half, 0, 0));
        foreach (int side in (int[])[-1, 1])
        {
            Dashes(new(-half, side * ShadowHalfHeight, 0), new(half, side * ShadowHalfHeight, 0));
            Dashes(new(side * half, -ShadowHalfHeight, 0), new(side * half, ShadowHalfHeight, 0));
        }
        shadow.AddComponent<ShadowSwitcher>(switcher => switcher.materials = [Material.Of(Texture.White)]);
        block.shadowQuad = shadow;

        void Dashes(Vector3 a, Vector3 b)
        {
            int count = (int)MathF.Round(Vector3.Distance(a, b) * DashesPerUnit);
            for (int i = 0; i < count; i++)
            {
                Vector3 from = Vector3.Lerp(a, b, (i + .2f) / count), to = Vector3.Lerp(a, b, (i + .8f) / count);
                Line(.045f, Palette.Cream, Materials.SignalOrder + 4, from, to);
            }
        }

        void Line(float width, Color color, int order, Vector3 a, Vector3 b) =>
            new SceneObject("Line", shadow).AddComponent<LineRenderer>(line =>
        {
            line.StartWidth = width;
            line.EndWidth = width;
            line.Colors = new((0, color));
            line.SortingOrder = order;
            line.SetPoints(a, b);
        });
    }
}
