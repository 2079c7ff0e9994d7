using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The distant backdrop of a vista. It is built for one lens, so that it rises from that lens's horizon.</summary>
sealed class Vista(Lens lens, LightingPreset lighting, float cameraX = 0)
{
    /// <summary>Adds mountains and clouds under a parent. The clouds drift away from their positions, and others follow.</summary>
    public void Show(Transform parent, float height = 1, params (float X, float Y, float Size)[] clouds)
    {
        parent.Show("Mountains", mesh => Mountains(mesh, height), Materials.Backdrop(1), Materials.BackdropOrder,
            shadow: false, isStatic: true);
        if (clouds.Length == 0) clouds = [(-3.3f, 2.15f, .36f), (3.0f, 2.55f, .30f), (.5f, 1.75f, .20f)];
        for (int i = 0; i < clouds.Length; i++) ShowClouds(parent, new(clouds[i].X, clouds[i].Y), clouds[i].Size, 5, i);
    }

    /// <summary>Adds a row of drifting clouds, the first at an offset from the camera and the horizon.</summary>
    public void ShowClouds(Transform parent, Vector2 position, float size, int count, int seed)
    {
        const float depth = 150;
        var center = lens.Unwarp(new(cameraX + position.X, lens.Horizon + position.Y, depth), cameraX);
        var color = Palette.Mix(Palette.Cream, lighting.SkyLow, .25f);
        CloudModels.Drift(parent, Materials.Backdrop(.55f), color, center, 1 / lens.SizeAt(depth), size, count, seed);
    }

    /// <summary>The transform at which a distant object appears at x, y at its natural size.</summary>
    Matrix4x4 Behind(float x, float y, float depth)
    {
        var position = lens.Unwarp(new(x, y, depth), cameraX);
        return Matrix4x4.CreateScale(1 / lens.SizeAt(depth)) * Matrix4x4.CreateTranslation(position.X, position.Y, -depth);
    }

    /// <summary>Three ridges, each paler than the one before it, sinking into mist.</summary>
    void Mountains(MeshBuilder mesh, float height)
    {
        var mist = Palette.Lighter(lighting.SkyMiddle, .15f);
        (float Depth, float Rise, Color Color)[] ridges =
        [
            (80, 1.0f, Palette.FarGreen),
            (100, 1.75f, Palette.Mix(Palette.Mix(Palette.FarGreen, Palette.FarBlue, .65f), mist, .10f)),
            (125, 2.6f, Palette.Mix(Palette.FarBlue, mist, .22f)),
        ];
        for (int r = 0; r < ridges.Length; r++)
        {
            var (depth, rise, color) = ridges[r];
            var tone = Palette.Mix(color, lighting.FarTint, lighting.FarTint.A);
            float apart = 1.5f + .55f * r;
            int reach = (int)(24 / apart);                                       // to each side: enough for a wide window
            for (int i = -reach; i <= reach; i++)
            {
                float x = cameraX + (i + .35f * Noise.At(i, r, 1)) * apart, high = height * rise * Noise.Between(.38f, .92f, i, r, 2);
                float width = apart * Noise.Between(.8f, 1.3f, i, r, 4) + high * .5f;
                Peak(mesh, x, high, width, depth + 3 * Noise.At(i, r, 3), tone, mist, r == 2, i * 3 + r);
            }
        }
    }

    /// <summary>Facets that fan out from a summit over broken shoulders. The sun stands on the left.</summary>
    void Peak(MeshBuilder mesh, float x, float high, float width, float depth, Color tone, Color mist, bool hasSnow, int seed)
    {
        float[] lights = [1.03f, 1.09f, .97f, .90f];
        for (int i = 0; i < lights.Length; i++)
        {
            var rock = tone * lights[i];
            Color cap = hasSnow ? rock.Lighter(.55f) : rock, slope = Palette.Mix(rock, mist, .2f);
            mesh.Gradient(At(i, 0), At(i, 1), At(i + 1, 1), At(i, 0), cap, cap);
            mesh.Gradient(At(i, 1), At(i, 2), At(i + 1, 2), At(i + 1, 1), rock, slope);
            mesh.Gradient(At(i, 2), At(i, 3), At(i + 1, 3), At(i + 1, 2), slope, Palette.Mix(rock, mist, .85f));
        }

        Vector3 At(int rib, int ring)
        {
            float down = ring == 3 ? 1 : ring * (.2f + .035f * ring + .045f * (rib % 2) + .03f * Noise.At(rib, ring, seed));
            float across = (rib / 2f - 1 + .24f * Noise.At(seed, rib, ring)) * MathF.Pow(down, .88f);
            return Behind(x + across * width, lens.Horizon + float.Lerp(high, -.6f, down), depth).Translation;
        }
    }
}
