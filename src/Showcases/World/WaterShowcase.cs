using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Showcases;

/// <summary>The river mirrors a road that sags under a soapbox; chips fall where the joints strain.</summary>
public sealed class WaterShowcase : Showcase
{
    public override void Build()
    {
        var lens = new Lens { Horizon = 3.9f };
        Diorama.AddCamera(LightingPresets.Day, new(0, .10f), 6.45f, lens);
        Land.Make(null, lens, LightingPresets.Day);
        new SceneObject("Road").AddComponent<SaggingRoad>(road => road.Tilt = lens.Tilt);
    }

    /// <summary>Hangs deepest where the rider is, and tells by its joints how hard it works.</summary>
    sealed class SaggingRoad : Component
    {
        const int Left = -3, Right = 3;

        readonly List<(Transform Piece, int X, int Row, int ToX, int ToRow)> pieces = [];
        readonly List<(MeshRenderer Joint, SpriteRenderer Light, int X, int Row)> joints = [];
        readonly MeshShape[] pins = [.. Enum.GetValues<Strain>().Select(strain =>
            new MeshShape(mesh => Blocks.Joint(mesh, Vector2.Zero, strain, size: strain == Strain.Calm ? 1 : 1.3f)))];

        Transform ride = null!;
        Engine.Rendering.Particles chips = null!;

        public float Tilt { get; set; }

        protected override void OnCreated()
        {
            for (int x = Left; x < Right; x++)
            {
                int seed = x;
                Add(mesh => Blocks.Plank(mesh, new(-.5f, 0), new(.5f, 0), seed), x, 0, x + 1, 0);
                if (x != 0) Add(Strut, x, -1, x + 1, -1);
                if (x > Left) Add(Strut, x, -1, x, 0);
            }
            for (int x = Left + 1; x < Right; x++)
                for (int row = -1; row <= 0; row++)
                {
                    var joint = Transform.Show("Joint", _ => { }, Materials.Toy(1.8f));
                    joints.Add((joint, joint.Transform.Glow(new(0, 0, -.1f), .6f, Color.Clear), x, row));
                }
            Transform.Show("Anchors", mesh =>
            {
                foreach (int x in new[] { Left, Right }) for (int row = -1; row <= 0; row++) Blocks.Anchor(mesh, new(x, row), Tilt);
            }, Materials.Toy(1.8f));
            AddRide();

            void Strut(MeshBuilder mesh) => Blocks.Connector(mesh, new(-.5f, 0), new(.5f, 0));
            void Add(Action<MeshBuilder> shape, int x, int row, int toX, int toRow) =>
                pieces.Add((Transform.Show("Piece", shape, Materials.Toy()).Transform, x, row, toX, toRow));
        }

        protected override void OnFrame()
        {
            float x = Right * .8f * MathF.Sin((float)Time.Game * .55f);
            foreach (var (piece, fromX, row, toX, toRow) in pieces)
            {
                Vector2 a = Node(fromX, row, x), b = Node(toX, toRow, x), way = b - a;
                piece.LocalPosition = new((a + b) / 2, 0);
                piece.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
                piece.LocalScale = new(way.Length(), 1, 1);
            }
            foreach (var (joint, light, at, row) in joints)
            {
                float strain = row == 0 ? MathF.Max(1 - MathF.Abs(at - x) / 1.3f, 0) : 0;
                joint.Transform.LocalPosition = new(Node(at, row, x), 0);
                joint.Mesh = pins[(int)(strain * 3.6f)];
                light.Color = Color.Lerp(Palette.GoldDark, Palette.Coat, strain).WithAlpha(strain * .8f);
            }
            Place(x);
        }

        void Place(float x)
        {
            int left = Math.Clamp((int)MathF.Floor(x), Left, Right - 1);
            Vector2 a = Node(left, 0, x), b = Node(left + 1, 0, x), below = Vector2.Lerp(a, b, x - left);
            ride.LocalPosition = new(below.X, below.Y + .10f, Depths.Middle);
            ride.LocalAngles = new(0, 0, MathF.Atan2(b.Y - a.Y, 1) * Euler.ToDegrees);
            chips.Transform.Position = new(MathF.Round(x), Node((int)MathF.Round(x), 0, x).Y, -.2f);
        }

        static Vector2 Node(int x, int row, float deepest)
        {
            float span = x < deepest ? (x - Left) / (deepest - Left) : (Right - x) / (Right - deepest);
            return new(x, row - .62f * MathF.Sin(MathF.PI / 2 * MathF.Pow(Math.Clamp(span, 0, 1), .9f)));
        }

        void AddRide()
        {
            var cart = EngineObject.Instantiate(Assets.Load<SceneObject>("Rigs/Soapbox")!, Transform);
            ride = cart.Transform;
            ride.LocalScale = new(1.30f);
            EngineObject.Instantiate(Assets.Load<SceneObject>("Rigs/Traveller")!, cart.GetComponent<Vehicle>()!.Seat)
                .GetComponent<Animator>()!.Controller = Assets.Load<AnimatorController>("Animation/HeroRiding");
            chips = new SceneObject("Chips", Transform).AddComponent<Engine.Rendering.Particles>(wood =>
            {
                Vector2[] chip = [new(-.5f, -.15f), new(.35f, -.2f), new(.5f, .1f), new(-.3f, .18f)];
                wood.Mesh = new(mesh => mesh.Paint(Palette.WoodLight).Prism(chip, .25f, .05f));
                wood.Material = Materials.Toy(1.5f);
                wood.Rate = 14;
                wood.IsLooping = true;
                wood.Lifetime = (.6f, 1.1f);
                wood.Size = (.08f, .2f);
                wood.Shape = EmitterShape.Cone;
                wood.ShapeSize = new(.25f, 0, 0);
                wood.Angle = 50;
                wood.Speed = (1.2f, 2.6f);
                wood.Gravity = new(0, -7, 0);
                wood.StartRotation = (0, 360);
                wood.Spin = (-500, 500);
            });
        }
    }
}
