/*
 * Registers, for each skin, a factory that turns a rig into a complete hero. Register copies the
 * rig, adds one FaceController and one AnimationEventsListener, and hands both to CharController,
 * for levels, and to MetaCharController, for the lobby, so these two share the face, the events
 * and the animator. The rig itself must bring the Figure, Animator and Ragdoll, which are only
 * looked up here. AddBubble and AddStars build child objects that start hidden.
 */
using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Faces;
using Modules.UiKit;

namespace Gameplay.Character;

/// <summary>Builder of the skins' templates from the figures in "Rigs".</summary>
static class SkinTemplates
{
    /// <param name="id">The content item's id.</param>
    /// <param name="person">The name of the figure's rig.</param>
    public static void Register(string id, string person) => Assets.Register($"skins/{id}", () =>
    {
        var hero = EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{person}")!);
        hero.Name = id;
        hero.AddComponent<SkinAsset>(asset => asset.Info = new() { AssetID = id });
        var figure = hero.GetComponent<Figure>()!;
        var faces = Assets.Load<PlayerFaces>("Faces/PlayerFaces")!;
        var face = hero.AddComponent<FaceController>(face =>
        {
            // Applies only if nothing has set a face before the controller starts.
            face.defaultFace = faces.MetaIdle;
            // If either renderer is missing, the face controller disables itself when it starts.
            face.eyesRenderer = figure.Eyes;
            face.mouthRenderer = figure.Mouth;
        });
        var events = hero.AddComponent<AnimationEventsListener>();
        // Inside this callback "hero" is the CharController and hides the outer scene object, so
        // GetComponent is called on the component here.
        hero.AddComponent<CharController>(hero =>
        {
            hero.face = face;
            hero.faces = faces;
            hero.animationEvents = events;
            hero.animator = hero.GetComponent<Animator>()!;
            hero.body = hero.GetComponent<Ragdoll>()!;
            hero.bubble = AddBubble(figure);
            hero.headBone = figure.Bone(Part.Head).GetComponent<Body>()!;
            hero.backItemSlot = figure.Back;
            hero.leftHandItemSlot = figure.LeftHand;
            hero.rightHandItemSlot = figure.RightHand;
            // Below the defaults: a road that holds reaches about .75, and any other breaks too fast for a reaction.
            hero.config.FearTension = .34f;
            hero.config.PreFallTension = .58f;
            hero.config.SpawnVfx = Assets.Load<SceneObject>(ActorEffects.Spawn);
            hero.config.StarsVfx = AddStars(figure);
        });
        hero.AddComponent<MetaCharController>(lobby =>
        {
            lobby.facesController = face;
            lobby.faces = faces;
            lobby.animator = hero.GetComponent<Animator>()!;
            lobby.animatorEvents = events;
            // Off by default, so that a skin starts out as a level's hero; enabling this component
            // switches CharController off.
            lobby.Enabled = false;
        });
        hero.AddComponent<PreviewableSkin>(preview =>
        {
            preview.itemAnimator = Assets.Load<AnimatorController>("Animation/HeroDance");
            preview.characterAnimator = hero.GetComponent<Animator>()!;
            // The id becomes part of the key: a skin "knight" gets "Dance_knight".
            preview.danceKey = $"Dance_{id}";
        });
        return hero;
    });

    static BubbleController AddBubble(Figure figure)
    {
        const float starSpacing = .24f, starY = .05f, starWidth = .26f;
        var root = new SceneObject("Bubble", figure.Transform);
        root.Transform.LocalPosition = new(.62f, 1.62f, -.4f);
        var stars = new SceneObject("Stars", root.Transform);
        var words = new SceneObject("Words", root.Transform);
        AddSprite(words, "bubble-words", 0, 0, 1);
        AddSprite(stars, "bubble", 0, 0, 1);
        // The stars sit at x of -.24, 0 and .24, centred on the bubble, and the list holds them in
        // that order.
        var starRenderers = Enumerable.Range(0, 3).Select(i => AddSprite(stars, "star", (i - 1) * starSpacing, starY, starWidth)).ToList();
        stars.SetActive(false);
        words.SetActive(false);
        var animator = root.AddComponent<Animator>(player => player.Controller = Assets.Load<AnimatorController>("Animation/Bubble"));
        return root.AddComponent<BubbleController>(bubble =>
        {
            bubble.animator = animator;
            bubble.starsBubble = stars;
            bubble.badWordsBubble = words;
            bubble.stars = starRenderers;
            bubble.activeStar = Assets.Load<Sprite>("icons/star")!;
            bubble.inactiveStar = Assets.Load<Sprite>("icons/star-empty")!;
        });

        static SpriteRenderer AddSprite(SceneObject parent, string icon, float x, float y, float width)
        {
            var node = new SceneObject(icon, parent.Transform);
            var sprite = Assets.Load<Sprite>($"icons/{icon}")!;
            node.Transform.LocalPosition = new(x, y, 0);
            // At scale 1 a sprite is Size.X / PixelsPerUnit units wide, so this scale makes it
            // exactly "width" units wide: 200 pixels at 100 per unit are 2 units, and a width of
            // .26 gives a scale of .13. Using one factor for the whole scale keeps the
            // proportions.
            node.Transform.LocalScale = new(width * sprite.PixelsPerUnit / sprite.Size.X);
            return node.AddComponent<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = sprite;
                renderer.SortingOrder = Materials.GlowOrder + 1;
            });
        }
    }

    /// <summary>Stars around a head that has hit something.</summary>
    static SceneObject AddStars(Figure figure)
    {
        // As a child of the head bone the effect follows the head, also when the ragdoll moves it.
        var stars = new SceneObject("Dizzy", figure.Bone(Part.Head).Transform);
        stars.Transform.LocalPosition = new(0, figure.Physique.HeadHeight + .4f, 0);
        stars.AddComponent<Particles>(dizzy =>
        {
            dizzy.IsLooping = true;
            dizzy.Rate = 5;
            dizzy.Lifetime = (.5f, .8f);
            dizzy.Size = (.8f, 1.3f);
            dizzy.Shape = EmitterShape.Sphere;
            dizzy.ShapeSize = new(.25f, 0, 0);
            dizzy.Speed = (.2f, .5f);
            dizzy.Spin = (-180, 180);
            dizzy.Mesh = ActorEffects.Star;
            dizzy.Material = Materials.Toy();
        });
        // The effect loops, so if it were left active it would show from the spawn on.
        stars.SetActive(false);
        return stars;
    }
}
