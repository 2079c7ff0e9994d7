using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>What stands at the far end of a vista. It is built for one lens, so that it rises from its horizon.</summary>
sealed class Vista(Lens lens, Mood mood, float cameraX = 0)
{
    /// <summary>Hangs mountains and clouds below an object.</summary>
    public void Show(Transform parent, float height = 1, params (float X, float Y, float Size)[] clouds)
    {
        parent.Show("Mountains", mesh => Mountains(mesh, height), Looks.Backdrop(1), Looks.BackdropOrder, shadow: false, still: true);
        parent.Show("Clouds", mesh => Clouds(mesh, clouds), Looks.Backdrop(.55f), Looks.BackdropOrder, shadow: false, still: true);
    }

    /// <summary>The place at which something appears at x, y in its own size, although it stands far behind.</summary>
    Matrix4x4 Behind(float x, float y, float depth)
    {
        var place = lens.Find(new(x, y, depth), cameraX);
        return Matrix4x4.CreateScale(1 / lens.SizeAt(depth)) * Matrix4x4.CreateTranslation(place.X, place.Y, -depth);
    }

    /// <summary>Three ridges, each paler than the one before it, sinking into mist.</summary>
    void Mountains(MeshBuilder mesh, float height)
    {
        var mist = Palette.Lighter(mood.SkyMiddle, .15f);
        (float Depth, float Rise, Color Color)[] ridges =
        [
            (80, 1.0f, Palette.FarGreen),
            (100, 1.75f, Palette.Mix(Palette.Mix(Palette.FarGreen, Palette.FarBlue, .65f), mist, .10f)),
            (125, 2.6f, Palette.Mix(Palette.FarBlue, mist, .22f)),
        ];
        for (int r = 0; r < ridges.Length; r++)
        {
            var (depth, rise, color) = ridges[r];
            const int reach = 40;                                                // to each side: enough for a wide window
            const float step = .59f;
            float low = lens.Horizon - .5f;
            float Ridge(int i) => lens.Horizon + height * rise *
                (.18f + .55f * MathF.Abs(MathF.Sin(i * .42f + r * 2.1f)) + .17f * Noise.At(i, r));
            Vector3 At(int i, float y) => Vector3.Transform(Vector3.Zero,
                Behind(cameraX + (i - 17) * step, y, depth));
            for (int i = 17 - reach; i < 17 + reach; i++)
            {
                float light = Ridge(i + 1) > Ridge(i) ? 1.05f : .93f;             // the sun stands on the left
                var top = Palette.Mix(color, mood.FarTint, mood.FarTint.A) * (light + .02f * Noise.At(i, r, 3));
                mesh.Gradient(At(i, Ridge(i)), At(i, low), At(i + 1, low), At(i + 1, Ridge(i + 1)), top, Palette.Mix(top, mist, .80f));
            }
        }
    }

    void Clouds(MeshBuilder mesh, (float X, float Y, float Size)[] places)
    {
        if (places.Length == 0) places = [(-3.3f, 2.15f, .36f), (3.0f, 2.55f, .30f), (.5f, 1.75f, .20f)];
        mesh.Paint(Palette.Mix(Palette.Cream, mood.SkyLow, .25f));
        (float X, float Y, float R)[] puffs = [(-1.55f, .10f, .42f), (-.85f, .34f, .72f), (.05f, .52f, 1), (.95f, .30f, .70f),
            (1.60f, .08f, .38f)];
        foreach (var (x, y, size) in places)
            foreach (var puff in puffs)
            {
                mesh.At = Behind(cameraX + x + puff.X * size, lens.Horizon + y + puff.Y * size, 150);
                mesh.Ball(Vector3.Zero, new Vector3(1, .78f, .5f) * puff.R * size);
            }
        mesh.At = Matrix4x4.Identity;
    }
}
