/*
 * Builds two templates in code: the screen, and the room that holds the tower and the character.
 * BuildScreen stores the loaded room template in the screen, which instantiates it when it is
 * initialized. BuildRoom adds the character first and then, inside the controller's setup, both
 * variants of the tower. The lists filled here have one entry for each strike and are read back by
 * index, so slots, effects, triggers, scales and StrikeDelays must keep the same order. Strike
 * numbers in names count from one, list indexes from zero.
 */
using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using static Modules.UiKit.StrikerLayout;

namespace Modules.UiKit;

/// <summary>The templates of the 3D power meter: the screen with its buttons, and the meter with the character who strikes it.</summary>
sealed class PowerMeter3DContent : ContentModule
{
    const string Room = Booth.Parts + "PowerMeterRoom";
    const float TitleY = -138, FootY = -1020, HeroX = -206, HeroY = -1032;

    /// <summary>Canvas units for each unit of the tower, and the degrees by which it is seen from above and from the side.</summary>
    const float TowerScale = 100, Tilt = 8, Yaw = 12;

    /// <summary>Seconds from the hit until the puck reaches its shelf, as in "StrikerTower.clips".</summary>
    const float ClimbSeconds = .5f;

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<PowerMeter3DScreen>(UiScreenType.PowerMeter3D, BuildScreen);
        Assets.Register(Room, BuildRoom);
    }

    static void BuildScreen(PowerMeter3DScreen screen)
    {
        var stage = Booth.CreateStage(screen.Transform, Fairground.Striker);
        Booth.Title(stage, Title, TitleY, TitleFontSize);
        screen.moneyCounter = Booth.Money<MoneyWidget>(screen.Transform);
        AddControls(screen, stage);
        screen.powerMeterRoomPrefab = Assets.Load<SceneObject>(Room)!;
    }

    static SceneObject BuildRoom()
    {
        const float ShadowWidth = 320, ShadowHeight = 44, IconShare = .94f;
        var room = Kit.Group(null, "Room").Fill();
        var stage = Kit.DesignFrame(room);
        // The shadow is lowered by a quarter of its height, 44 / 4 = 11, so its centre lies at
        // -1031, just below the tower's foot.
        Booth.Painted(stage, "Shadow", Fairground.Shadow, ShadowWidth, ShadowHeight).Put(TowerX, FootY - ShadowHeight / 4);
        AddCharacter(stage);
        return room.AddComponent<PowerMeter3DController>(meter =>
        {
            // Both variants are built into the one room. PowerMeter3DController.Initialize later
            // activates the one whose type the settings ask for.
            meter.powerMeterSettings = [AddVariant(stage, PowerMeterType.Outline), AddVariant(stage, PowerMeterType.NoOutline)];
            foreach (var (index, delay) in StrikeDelays.Index())
            {
                meter.animationSettings.Add(new() { triggerName = HighStriker.Hit(index + 1), animationDelay = delay });
                // The division by textureSize cancels the factor in NormalizeIcons, so the longer
                // side of an icon comes to .94 of its shelf's size, whatever its resolution. A
                // shelf of size 1 gives 1 * .94 * 100 / 256, about .367.
                meter.scaleCoefficient.Add(StrikerTower.Shelves[index].Size * IconShare * TowerScale / meter.textureSize);
            }
        }).SceneObject;
    }

    static PowerMeterSetup AddVariant(Transform stage, PowerMeterType type)
    {
        var root = Kit.Group(stage, type.ToString()).Put(TowerX, FootY);
        var material = Materials.Toy(type == PowerMeterType.Outline ? 1 : 0, .14f);
        var model = StrikerTower.Make(Booth.ModelRoot(root, TowerScale, Tilt), material);
        // The turn is set on the model itself, while the tilt went to its parent above. AddSlot
        // allows for this same Yaw when it places the flat parts, so the two must change together.
        model.LocalAngles = new(0, Yaw, 0);
        var info = root.AddComponent<PowerMeterInfo>(variant =>
        {
            // Slots are added in strike order, because the controller pairs slotSettings with the
            // rewards by position and looks up rewardParticles by hitCount - 1.
            for (int index = 0; index < HighStriker.Strikes; index++) AddSlot(variant, model, index);
            variant.animator = model.AddComponent<Animator>(static animator =>
            {
                animator.Controller = Assets.Load<AnimatorController>("Animation/StrikerTower");
                animator.IsUnscaled = true;
            });
        });
        Booth.DrawAboveScreen(model.SceneObject);
        // Each variant starts inactive, so neither shows until the controller has chosen one.
        root.SceneObject.SetActive(false);
        return new() { type = type, powerMeterInfo = info, root = root.SceneObject };
    }

    /// <summary>
    /// Splits a slot between two parents: the icon hangs on a bone of the model and moves with it,
    /// while the plate and the burst belong to a flat group whose place is computed from the
    /// shelf's position.
    /// </summary>
    static void AddSlot(PowerMeterInfo variant, Transform model, int index)
    {
        const float PlateWidth = 104, PlateHeight = 44;
        const int FirstSparks = 26, MoreSparksPerStrike = 14;
        var (x, y, size) = StrikerTower.Shelves[index];
        var icon = new SceneObject("Icon", model.Find(HighStriker.PrizeBone(index + 1))!)
            .AddComponent<SpriteRenderer>(static sprite => sprite.SortingOrder = Materials.FaceOrder);
        // The turn of 12 degrees narrows the tower as seen from the front, so x shrinks by cos
        // 12°, about .978: a shelf at x = 1 gets its plate at 97.8 instead of 100. Half the
        // plate's height, 22, is taken off y.
        var shelf = Kit.Group(variant.Transform, "Shelf")
            .At(Anchors.Center, x * TowerScale * MathF.Cos(Yaw * Euler.ToRadians), y * TowerScale - PlateHeight / 2);
        var plate = Booth.Painted(Booth.Foreground(shelf, "Amount"), "Plate", Surfaces.CounterBack, PlateWidth, PlateHeight);
        variant.slotSettings.Add(new()
        {
            spriteRenderer = icon,
            imageTransform = icon.Transform,
            text = Kit.Text(plate, "", TextStyles.Count, PlateWidth),
            textFrame = plate.SceneObject,
        });
        var burst = Kit.Group(shelf, "Burst").At(Anchors.Center, 0, size * TowerScale / 2);
        // Later strikes burst with more sparks: 26, then 40, then 54. The controller sets the
        // tower's trigger after StrikeDelays[index], so adding ClimbSeconds makes the burst wait
        // until the puck is at its shelf. A change to the length of that clip needs the same
        // change there.
        variant.rewardParticles.Add(new()
        {
            effect = RewardEffects.Puff(burst, FirstSparks + MoreSparksPerStrike * index, speed: 420),
            particleDelay = StrikeDelays[index] + ClimbSeconds,
        });
    }

    static void AddCharacter(Transform stage)
    {
        const float PadHeight = 60;
        Booth.Painted(stage, "Shadow", Fairground.Shadow, HeroShadowWidth, HeroShadowHeight).Put(HeroX, HeroY);
        var place = Kit.Group(stage, "Hero").Put(HeroX, HeroY);
        var models = Booth.ModelRoot(place, HeroScale, HeroTilt);
        var holder = new SceneObject("Character", models) { Layer = Layers.Interface }.Transform;
        var around = Kit.Group(place, "Around").At(Anchors.Center, 0, ChestHeight);
        models.AddComponent<MalletStriker>(striker =>
        {
            striker.animator = Booth.Actor(holder, "Traveller", "HeroStriking");
            striker.mallet = Booth.Actor(models, "Mallet", "Mallet");
            // The mallet is a sibling of the holder, not its child, so that it can run its own
            // animator; HandFollower is given the holder in which the traveller stands.
            striker.mallet.AddComponent<HandFollower>(held => held.Holder = holder);
            striker.effects = models.AddComponent<PowerMeterCharacterEffects>(effects =>
            {
                effects.charging = RewardEffects.Puff(around, count: 14, speed: 260);
                effects.godRays = RewardEffects.Puff(around, count: 22, speed: 420);
                // This root belongs to the stage rather than to the hero, since the blow lands at
                // the tower: 60 above its foot, at y = -960.
                effects.hitEffectRoot = Kit.Group(stage, "Hit").Put(TowerX, FootY + PadHeight);
                for (int strike = 1; strike <= HighStriker.Strikes; strike++)
                    effects.states.Add(new() { hitEffectPrefab = Assets.Load<SceneObject>(RewardEffects.Hit(strike)) });
            });
        });
    }
}
