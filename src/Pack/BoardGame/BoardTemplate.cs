/*
 * Fills the board part of a UiMonopolyScreen, called while BoardGameContent builds the screen.
 * AddTo makes two layers with the same centre: the ring holds the cells, hero and die, and the
 * overlay holds the cells' announcers and the thrown number. The other methods each build one
 * piece and return its component, which AddTo stores on the screen with the timings and sounds.
 * Cell order is shared knowledge: element 0 is the cell where the hero starts and where the lap
 * effect sits.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The ring of cells on its island, with the hero, the die, and the thrown number over it.</summary>
static class BoardTemplate
{
    /// <summary>
    /// The die's offsets count from the ring's centre, not the area's. AddNumber reuses them in the
    /// overlay, so moving the die moves the number too.
    /// </summary>
    const float RingY = -118, DieX = 10, DieY = -84;

    /// <summary>
    /// The one source for the roll weights, the die's rotations and the number sprites, so the
    /// three tables cover the same faces, 1 to 6. Another face would also need an angle in Die and
    /// a sprite.
    /// </summary>
    static IEnumerable<int> Faces => Enumerable.Range(1, 6);

    public static void AddTo(UiMonopolyScreen screen, RectTransform area)
    {
        var ring = Kit.Group(area, "Ring").At(Anchors.Center, 0, RingY);
        BoardScenery.Make(screen.Transform, ring);
        // Takes the ring's exact position, because announcers and number are placed with ring
        // coordinates. Its own canvas gives it a separate sorting order.
        var overlay = Kit.Group(area, "News").At(Anchors.Center, 0, RingY).WithOwnCanvas(SortingOrders.Header);
        // Built in index order, so that elements[i] is the cell at BoardRing.PositionOf(i). The
        // list is filled at once, which the next line needs for element 0.
        screen.elements = [.. Enumerable.Range(0, BoardRing.Count).Select(index => BoardRewardTemplate.AddCell(ring, overlay, index))];
        screen.lapFinishRootEffect = Sparkles.Burst(screen.elements[0].Transform, count: 40, speed: 7).AboveControls();
        screen.character = AddHero(ring);
        screen.characterStartMoveDelay = Hops.AfterThrow;
        screen.delayBetweenSteps = Hops.Pause;
        screen.delayBetweenStepsNewLaps = Hops.LapPause;
        screen.characterJumpSound = new() { soundKey = "BoardHop" };
        screen.vibrationOnCharacterJump = AddFeedback(screen, "JewelrySingle", HapticPreset.Selection);
        screen.vibrationOnCharacterLastStep = AddFeedback(screen, "CoinsCollected", HapticPreset.LightImpact);
        screen.die = AddDie(ring);
        // Equal weights, so no face is favoured.
        screen.rollDropWeight = [.. Faces.Select(static face => new RandomExtentions.DropWeight { value = face, weight = 1 })];
        screen.rollResultAnnouncer = AddNumber(overlay);
    }

    static MonopolyCharacter AddHero(RectTransform ring)
    {
        // In front of the die, which the hero passes on the bottom row.
        const float Size = 110, Depth = -6 * Size;
        var start = BoardRing.PositionOf(0);
        // The root carries the position on the board and the character component, while the puppet
        // below it carries the depth, so the two can be set independently.
        var root = Kit.Group(ring, "Hero").At(Anchors.Center, start.X, start.Y);
        var hero = Puppet.Make(root, "Traveller", Size).SortedAt(SortingOrders.Actors);
        hero.Transform.LocalPosition = new(0, 0, Depth);
        return root.AddComponent<MonopolyCharacter>(character =>
        {
            character.skeletonGraphic = hero.Skeleton;
            character.idleAnimation = "Idle";
            character.jumpStartAnimation = "JumpStart";
            character.jumpFinishAnimation = "JumpFinish";
            character.idleEmotionAnimations = ["Scratch", "LookAround", "Wave"];
            character.characterMoveHorizontalCurveX = Hops.Across;
            character.characterMoveHorizontalCurveY = Hops.Arc;
            character.characterMoveVerticalCurveX = Hops.Across;
            character.characterMoveVerticalCurveY = Hops.Down;
            character.characterMoveVerticalCurveYUp = Hops.Up;
            // Only the duration is set, with no end points, since every hop runs between different
            // cells.
            character.characterMoveAnimation = TweenPresets.Move(Hops.Seconds);
        });
    }

    static MonopolyDie AddDie(RectTransform ring)
    {
        var model = new Die(Kit.Group(ring, "Landing").At(Anchors.Center, DieX, DieY));
        model.Root.Transform.SortedAt(SortingOrders.Actors);
        return model.Root.AddComponent<MonopolyDie>(die =>
        {
            die.diceRoot = model.Root;
            die.diceAnimator = model.Animator;
            die.diceNumbersTransform = model.Faces;
            // Pairs each face with the rotation that Die gives for it, so that the model can show
            // the number rolled.
            die.rollData = [.. Faces.Select(static face =>
                new MonopolyDie.DieRollData { rollNumber = face, diceNumbersRotation = Die.AnglesOf(face) })];
        });
    }

    static MonopolyRollResultAnnouncer AddNumber(RectTransform overlay)
    {
        // The delay is that from the throw until the die comes to rest. The number then shows for the same time.
        const float Y = DieY + 160, Delay = .65f, PopSeconds = .25f;
        // The first face's sprite is only a starting value and is invisible at zero alpha;
        // rollData below holds the sprite for each result.
        var image = EventSprites.Add(overlay, "roll-1", "Number");
        image.Rect.At(Anchors.Center, DieX, Y);
        image.Alpha = 0;
        return image.AddComponent<MonopolyRollResultAnnouncer>(number =>
        {
            number.numberImage = image;
            number.numberShowScaleAnimation = TweenPresets.Scale(PopSeconds, 0, 1, TweenPresets.Overshoot);
            // Scale and alpha share the same delay and duration, so the number grows and fades in
            // together, from .65 to .9 seconds.
            number.numberShowScaleAnimation.delay = Delay;
            number.numberShowAlphaAnimation = TweenPresets.Factor(PopSeconds);
            number.numberShowAlphaAnimation.delay = Delay;
            number.rollResultNumberRootEffect = Sparkles.Burst(image.Transform, count: 16, speed: 4).AboveControls();
            // Half the pop later than the number, at .65 + .125 = .775 seconds, so the sparkles
            // burst while it is still growing.
            number.rollResultNumberRootEffect.StartDelay = Delay + PopSeconds / 2;
            number.rollData = [.. Faces.Select(static face =>
                new MonopolyRollResultAnnouncer.RollResultAnnouncerData { rollNumber = face, sprite = EventSprites.Of($"roll-{face}") })];
            number.diceResultSound = new() { soundKey = "BadgePop" };
        });
    }

    /// <summary>
    /// AddTo calls this twice for one screen, which then carries two players of the same type. Keep
    /// the returned references, since a lookup by type couldn't tell them apart. The trigger is
    /// None because these belong to the hero's jumps, not to a touch on a control.
    /// </summary>
    static UiSoundPlayer AddFeedback(Component screen, string sound, HapticPreset vibration) => screen.AddComponent<UiSoundPlayer>(player =>
    {
        player.trigger = UiSoundTriggerType.None;
        player.customSoundKey = sound;
        player.vibrationType = vibration;
    });
}
