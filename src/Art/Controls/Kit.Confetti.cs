using Engine;
using Engine.Rendering;

namespace Art.Controls;

public static partial class Kit
{
    static readonly (Color, Color)[] paper = [(Palette.Gold, Palette.Coat), (Palette.Sky, Palette.Go), (Palette.Cream, Color.White)];

    /// <summary>Creates a confetti burst that waits to be played. It runs on unscaled time.</summary>
    /// <param name="parent">The parent transform.</param>
    /// <param name="order">The sorting order, relative to the canvas.</param>
    /// <param name="count">The total number of particles over all colours.</param>
    /// <param name="prepare">A callback that configures each particle system, or null.</param>
    public static Particles Confetti(Transform parent, int order = 1, int count = 78, Action<Particles>? prepare = null)
    {
        Particles? first = null;
        foreach (var (one, other) in paper)
        {
            var at = Group(first?.Transform ?? parent, "Confetti");
            at.SceneObject.Layer = Layers.Interface;
            var scraps = at.AddComponent<Particles>(made =>
            {
                made.PlaysOnEnable = false;
                made.IsUnscaled = true;
                made.Texture = Texture.White;
                made.SortingOrder = order;
                made.Bursts = [new(0, count / paper.Length)];
                made.Duration = 1;
                made.Shape = EmitterShape.Sphere;
                made.ShapeSize = new(.4f, 0, 0);
                made.Lifetime = (1.6f, 2.8f);
                made.Speed = (3, 9);
                made.Size = (.08f, .2f);
                made.Gravity = new(0, -5, 0);
                made.Drag = .6f;
                made.StartRotation = (0, 360);
                made.Spin = (-400, 400);
                made.StartColor = one;
                made.OtherColor = other;
                prepare?.Invoke(made);
            });
            first ??= scraps;
        }
        return first!;
    }
}
