/*
 * Draws a fan of triangles around its object, spaced evenly over the opening angle and varied by
 * noise keyed to each ray's index; unless a material is set, they blend additively through a
 * gradient texture that is built on first use.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Broad beams of light that spread from its object and fade out, for rewards.</summary>
public sealed class LightRays : Renderable
{
    static readonly Lazy<Texture> fade = new(() =>
    {
        var texture = new Texture(1, 64, name: "Ray");
        texture.Pixels.Fill(255);
        // The fourth byte of a pixel is its alpha, which climbs from 0 in row 0 to 252 in row 63
        // and so stays within a byte.
        for (int y = 0; y < 64; y++) texture.Pixels[y * 4 + 3] = (byte)(y * 4);
        return texture;
    });

    [Authored] public float Length { get; set; } = 5;

    [Authored] public int Count { get; set; } = 9;

    [Authored] public Color Color { get; set; } = Palette.Gold;

    /// <summary>The start angle and the opening angle of the fan, in degrees.</summary>
    [Authored] public float From { get; set; }

    [Authored] public float Opening { get; set; } = 360;

    protected override void Draw(DrawContext context)
    {
        var material = Material ?? Material.Of(fade.Value, Blend.Add);
        var at = Transform.RenderMatrix;
        float step = Opening / Count * Euler.ToRadians;
        for (int i = 0; i < Count; i++)
        {
            // By default a step is 40 degrees, so the rays centre on 20, 60, 100 and so on.
            float middle = From * Euler.ToRadians + step * (i + .5f), half = step * (.20f + .10f * Noise.At(i, 4));
            float reach = Length * (.8f + .2f * Noise.At(i, 9));
            // The first two corners coincide, which makes the quad a triangle with its apex at the
            // object.
            context.Quad(material, at.Translation, at.Translation, Tip(middle - half), Tip(middle + half), new(0, 0, 1, 1), Color);

            Vector3 Tip(float angle) => Vector3.Transform(new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * reach, at);
        }
    }
}
