/*
 * Builds the glow, coin fountain, star burst, health bar and reward label around a prize. The
 * methods keep no state and don't depend on each other. All but the star burst, which goes onto
 * its target, hang a new object under the root and place it in the root's local space. They only
 * assemble: the glow waits for its cue, the coins for their world thing and the reward label for a
 * call to Play. The health and reward builders return the component through which the caller
 * drives the result.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Builders of the effects and labels around the prize of a final scene.</summary>
static class FinalTreasure
{
    /// <summary>
    /// Only the X of the position counts, since Y and Z are replaced by a fixed height and depth.
    /// </summary>
    public static void AddRewardGlow(SceneObject root, Vector3 position)
    {
        var glory = new SceneObject("Glory", root.Transform);
        glory.Transform.LocalPosition = position with { Y = .75f, Z = Depths.Middle + .6f };
        glory.Transform.Glow(new(0, .4f, 0), 2.6f, Palette.Mix(Palette.Gold, Palette.Horizon, .4f).WithAlpha(.8f), Materials.SignalOrder,
            light: false).Name = "Glow";
        new SceneObject("Rays", glory.Transform).AddComponent<LightRays>(rays =>
        {
            rays.Length = 5;
            rays.Color = Palette.GoldDark.WithAlpha(.42f);
            rays.From = 14;
            rays.Opening = 152;
            // One order above the glow, so that the rays are drawn over it.
            rays.SortingOrder = Materials.SignalOrder + 1;
        });
        // The animator sits on the parent of glow and rays, and must exist before the cue below
        // can capture it.
        var animator = glory.AddComponent<Animator>(player => player.Controller = Assets.Load<AnimatorController>("Animation/Glory"));
        FinalSceneContent.Cue<ConstructionWorldThingAnimator>(root, 0, thing =>
        {
            thing.TriggerName = "Shine";
            thing.Animator = animator;
        });
    }

    /// <summary>
    /// Neither particle system plays on being enabled. The delay goes to the world thing on the
    /// coins' object, and the glitter, which gets no trigger of its own, hangs beneath it as a
    /// child.
    /// </summary>
    public static void AddCoins(SceneObject root, Vector3 position, float delay)
    {
        var coins = new SceneObject("Coins", root.Transform);
        coins.Transform.LocalPosition = position + new Vector3(0, 1.1f, 0);
        coins.AddComponent<Particles>(fountain =>
        {
            fountain.PlaysOnEnable = false;
            fountain.IsLooping = true;
            fountain.Duration = 20;
            // After the opening burst of 16, 9 coins a second that live 1.1 to 1.8 seconds keep
            // about 10 to 16 in the air.
            fountain.Rate = 9;
            fountain.Bursts = [new(0, 16)];
            fountain.Mesh = new(static mesh => Treasure.Coin(mesh, Vector3.Zero), "Coin");
            fountain.Material = Materials.Toy(2.2f, 0, .06f);
            fountain.Shape = EmitterShape.Cone;
            fountain.ShapeSize = new(.35f, 0, 0);
            fountain.Angle = 38;
            fountain.Speed = (3.4f, 6);
            fountain.Lifetime = (1.1f, 1.8f);
            fountain.Size = (.42f, .74f);
            // A coin thrown straight up at 3.4 to 6 climbs about 1.1 to 3.3 units and peaks after
            // .6 to 1.1 seconds, so even the shortest lifetime lasts about to the peak. Change
            // speed, gravity and lifetime together.
            fountain.Gravity = new(0, -5.4f, 0);
            fountain.StartRotation = (0, 360);
            fountain.Spin = (-240, 240);
        });
        coins.AddComponent<ConstructionWorldThingParticleFX>(thing => thing.ActionDelay = delay);
        new SceneObject("Glitter", coins.Transform).AddComponent<Particles>(glitter =>
        {
            glitter.PlaysOnEnable = false;
            glitter.IsLooping = true;
            glitter.Rate = 16;
            glitter.Lifetime = (.8f, 2);
            glitter.Size = (.06f, .24f);
            glitter.Shape = EmitterShape.Box;
            glitter.ShapeSize = new(4.4f, 3.4f, 0);
            glitter.Speed = (.05f, .25f);
            glitter.StartColor = Palette.Gold;
            glitter.ColorOverLifetime = Gradient.FadeInOut;
            glitter.IsAdditive = true;
            glitter.SortingOrder = Materials.GlowOrder;
        });
    }

    /// <summary>
    /// The burst is added to the target itself, not to a child, so the stars share its transform
    /// and active state.
    /// </summary>
    public static void AddStars(SceneObject target) => target.AddComponent<Particles>(stars =>
    {
        stars.Bursts = [new(0, 14)];
        stars.Lifetime = (.8f, 1.4f);
        stars.Size = (1.2f, 2.4f);
        stars.Spin = (-300, 300);
        stars.Shape = EmitterShape.Sphere;
        stars.ShapeSize = new(.2f, 0, 0);
        stars.Speed = (1.8f, 4);
        stars.Gravity = new(0, -4, 0);
        stars.Mesh = ActorEffects.Star;
        stars.Material = Materials.Toy();
    });

    /// <summary>
    /// Takes only X from the position. The bar's component is made first because the returned
    /// ChestUI refers to it.
    /// </summary>
    public static ChestUI AddHealth(SceneObject root, Vector3 position)
    {
        const float canvasWidth = 400, canvasHeight = 120, barWidth = 260, barHeight = 44;
        // In world units: the bar hangs between the hero and the chest, above the hammer's swing.
        const float towardsHero = .5f, altitude = 2.5f;
        var canvas = Canvas.MakeInWorld("Health", canvasWidth, canvasHeight, root.Transform);
        canvas.Transform.LocalPosition = new(position.X - towardsHero, altitude, 0);
        var group = Kit.Group(canvas.Rect, "Bar", barWidth, barHeight);
        var bar = Kit.Progress(group, 1, Tone.Danger, barWidth);
        var healthBar = canvas.AddComponent<ChestHealthProgressBar>(health =>
        {
            // The bar lies inside the group, so motion of the one adds to motion of the other
            // instead of overwriting it.
            health.root = group;
            health.punchRoot = bar.Transform;
            health.fillProgressImage = bar;
            health.canvasGroup = group.AddComponent<CanvasGroup>();
            health.showingAnimationTime = .45f;
            health.curveOfShowing = new(new CurveKey(0, 0), new(.7f, 1.15f), new(1, 1));
        });
        return canvas.AddComponent<ChestUI>(ui => ui.chestHealthProgressBar = healthBar);
    }

    public static IngameChestRewards AddRewards(SceneObject root, Vector3 position)
    {
        const float textWidth = 260, textHeight = 100, altitude = 1.5f, textX = .4f, coinX = -.35f;
        var label = new SceneObject("Rewards", root.Transform);
        label.Transform.LocalPosition = new(position.X, altitude, 0);
        // This inner object is what moves, scales and gets switched off, while the outer one keeps
        // the place over the chest.
        var rising = new SceneObject("Label", label.Transform);
        var canvas = Canvas.MakeInWorld("Amount", textWidth, textHeight, rising.Transform);
        canvas.Transform.LocalPosition = new(textX, 0, 0);
        var text = Kit.Text(canvas.Rect, "", TextStyles.Heading, textWidth, textHeight);
        var coin = rising.Transform.Show("Coin", static mesh => Treasure.Coin(mesh, Vector3.Zero, .8f), Materials.Toy(), shadow: false);
        coin.Transform.LocalPosition = new(coinX, 0, 0);
        // Hidden until Play switches it on; OnFrame skips the update while it is inactive.
        rising.SetActive(false);
        // The component sits on the outer object, because on the inner one it would switch itself
        // off and stop getting frames.
        return label.AddComponent<IngameChestRewards>(rewards =>
        {
            // OnCreated reads the resting position and the coin's outline through these
            // references, so they are set in this callback.
            rewards.rootTransform = rising.Transform;
            rewards.text = text;
            rewards.coinMeshRenderer = coin;
            // Rests until .8, when the label has nearly popped open, then climbs 1.6 units, from
            // 1.5 to 3.1 above the root. The last key, 2.4, is also the label's lifetime, as no
            // curve here ends later.
            rewards.rootY = new(new CurveKey(0, 0), new(.8f, 0), new(2.4f, 1.6f));
            rewards.rootXSize = new(new CurveKey(0, .01f), new(.7f, .01f), new(.95f, 1.2f), new(1.1f, 1));
            // Both axes share one curve object, so the label keeps its proportions; this line must
            // follow the one that creates it.
            rewards.rootYSize = rewards.rootXSize;
            // Fades over the last half second and reaches 0 just as the label is switched off.
            rewards.alphaCurve = new(new CurveKey(0, 1), new(1.9f, 1), new(2.4f, 0));
        });
    }
}
