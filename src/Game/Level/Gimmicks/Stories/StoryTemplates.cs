using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using static Gameplay.Construction.BonusTemplate;

namespace Gameplay.Construction;

/// <summary>Builds the templates that all stories share: the thought bubble, the collectable and its shimmer.</summary>
static class StoryTemplates
{
    public static void BuildCartoon(SceneObject root, string[] thoughts)
    {
        var bubble = Add(root.Transform, "Bubble", new(.42f, 1.2f, -.4f));
        Show("Cloud", "bubble", new(.5f, .45f, 0), 1.45f, 1);
        for (int i = 0; i < thoughts.Length; i++) Show($"Thought{i + 1}", thoughts[i], new(.5f, .56f, 0), .66f, 2);
        var animator = root.AddComponent<Animator>(player =>
        {
            player.Controller = Assets.Load<AnimatorController>("Animation/StoryCartoon");
            player.IsUnscaled = true;
        });
        root.AddComponent<CartoonBubble>(cartoon => cartoon.skeletonAnimation = animator);

        void Show(string name, string icon, Vector3 position, float width, int order)
        {
            var image = Add(bubble, name, position);
            var sprite = Assets.Load<Sprite>($"icons/{icon}")!;
            image.LocalScale = new(width * sprite.PixelsPerUnit / sprite.Size.X);
            image.AddComponent<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = sprite;
                renderer.SortingOrder = Materials.GlowOrder + order;
            });
        }
    }

    public static void BuildCollectable(SceneObject root) => root.AddComponent<StoryItemCollectableObject>(item =>
    {
        // In front of the road, so that neither the hero nor a cliff runs through it.
        var position = new Vector3(0, 1.5f, -.9f);
        // Back from where the ride ends, which a narrow window only just shows.
        var anchor = Add(root.Transform, "Anchor", new(-.6f, 0, 0));
        item.animationRootMove = Add(anchor, "Move");
        item.fxRoot = Add(item.animationRootMove, "Effects", position);
        item.animationRootScaleRotate = Add(item.animationRootMove, "Turn", position);
        item.modelRoot = Add(item.animationRootScaleRotate, "Model");
        item.modelRoot.LocalScale = new(1.45f);
        // It waits above the far bank's mast, whose bolt the player must see to solve the stage.
        const float hover = .9f;
        item.YIdlePositionCurve = new(new(0, hover), new(1, hover + .16f), new(2, hover)) { After = CurveWrap.Loop };
        item.YIdleRotationCurve = Curve.Line(0, 1.4f, 1, 1.4f);
        // A hop, a proud moment in the middle of the screen below the announcer, and into his hands before his cheer ends.
        item.YPositionCurve = new(new(0, hover), new(.2f, hover + .3f), new(.55f, -1.9f), new(1.3f, -1.7f), new(1.55f, .3f));
        item.XWorldPositionCurve = new(new(0, 0), new(.55f, 1));
        item.YRotationCurve = new(new(0, 22), new(.7f, 1.5f), new(1.3f, 1.5f), new(1.7f, 20));
        item.XZScaleCurve = new(new(0, 1), new(.2f, .8f), new(.55f, 2.1f), new(.7f, 1.85f), new(1.3f, 1.9f), new(1.7f, .3f));
        item.YScaleCurve = new(new(0, 1), new(.2f, 1.5f), new(.55f, 1.7f), new(.7f, 1.95f), new(1.3f, 1.9f), new(1.7f, .3f));
        item.TargetPlaceUsingCurve = new(new(1.3f, 0), new(1.7f, 1, 4));
    });

    public static void BuildShimmer(SceneObject root)
    {
        root.Transform.Glow(default, 1.15f, Palette.Gold.Lighter(.4f).WithAlpha(.85f), Materials.SignalOrder, light: false);
        root.AddComponent<Particles>(glitter =>
        {
            glitter.IsLooping = true;
            glitter.Rate = 7;
            glitter.Lifetime = (.8f, 1.4f);
            glitter.Size = (.08f, .2f);
            glitter.ShapeSize = new(.6f, 0, 0);
            glitter.Speed = (.05f, .2f);
            glitter.Gravity = new(0, .4f, 0);
            glitter.StartColor = Palette.Gold;
            glitter.ColorOverLifetime = Gradient.FadeInOut;
            glitter.IsAdditive = true;
            glitter.SortingOrder = Materials.GlowOrder;
        });
    }
}
