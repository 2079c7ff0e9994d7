using System.Collections;
using Engine;
using Engine.Interface;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.GameplayRoomState;

namespace Showcases.Robots;

/// <summary>
/// A robot that plays levels by the solutions in their files, with nothing but the mouse: it drags cards out of the palette,
/// taps away what is in the way, and presses go. It brings a <see cref="BonusPlayer"/> along for the bonus levels.
/// </summary>
public sealed class LevelPlayer : Component
{
    const int DragFrames = 12, MaxDragAttempts = 9, MaxPaletteSteps = 5;

    /// <summary>Pixels that a card is pulled straight up first, since a sideways drag would scroll the palette.</summary>
    const float LiftHeight = 120;

    /// <summary>What to build on each stage; the first solution if not set.</summary>
    public Func<StageFile, IReadOnlyList<PlacedBlocks>> Choice { get; set; } = static stage => stage.Solutions[0];

    /// <summary>How often it pressed go.</summary>
    public int Rides { get; private set; }

    static GameplayRoom? Room => GameplayRoom.Current;

    static State RoomState => GameplayRoom.CurrentState ?? State.None;

    static ConstructionStage Stage => Room!.Controller!.Construction!.CurrentStage!;

    public static LevelPlayer Make()
    {
        var player = new SceneObject("Player").AddComponent<LevelPlayer>();
        player.SceneObject.AddComponent<BonusPlayer>();
        player.SceneObject.KeepAcrossScenes();
        return player;
    }

    protected override void OnStarted() => StartRoutine(Play());

    IEnumerator Play()
    {
        while (true)
        {
            while (RoomState != State.Building) yield return null;
            var file = Assets.Load<LevelFile>($"levels/{Room!.Session!.LevelID}")!;
            yield return Build(Choice(file.Stages[Room.Session.Sublevel - 1]).SelectMany(entry => entry.Blocks).ToList());
            yield return Finger.Tap(Room.UI!.buttonPassTheRoadSuccess.Transform);
            Rides++;
            while (RoomState == State.Building) yield return null;
        }
    }

    static IEnumerator Build(List<PlacedBlock> plan)
    {
        while (Stage.Blocks.FirstOrDefault(block => block.UserCanMove && !plan.Exists(wanted => Matches(block, wanted))) is { } extra)
        {
            var position = FindTouchPoint(extra);
            yield return Finger.Tap(position);
            yield return Finger.Tap(position);
            yield return null;
        }
        // Cards that are still growing back after a fall are passed over for their neighbours.
        var cards = Room!.UI!.blocksScroll.GetComponentsInChildren<ScrollItem>();
        while (cards.Exists(card => card.GetActualAnimationTimeLength() > 0)) yield return null;
        foreach (var wanted in plan.OrderBy(block => block.Kind.IsAttachment))
        {
            // An overlay that is still fading, such as the loader, may have taken the drag.
            for (int tries = 0; CountPlaced(wanted) < plan.Count(other => other == wanted); tries++)
            {
                if (tries == MaxDragAttempts)
                    throw new InvalidOperationException($"\"{wanted}\" can't be put down in {Room!.Session!.LevelID}.");
                yield return Drag(wanted);
            }
        }
    }

    static bool Matches(ConstructionBlock block, PlacedBlock wanted) =>
        block.ID == wanted.Kind.Id && Stage.Controller!.Grid.WorldToGrid(block.Transform.Position) == wanted.At;

    static int CountPlaced(PlacedBlock wanted) => Stage.Blocks.Count(block => block.UserCanMove && Matches(block, wanted));

    static IEnumerator Drag(PlacedBlock wanted)
    {
        yield return BringIntoView(wanted.Kind.Id);
        var from = Finger.CenterOf(CardOf(wanted.Kind.Id).Transform);
        var block = Stage.FindAvailableBlockByID(wanted.Kind.Id)!;
        // In the world, and projected anew in each frame: a banner that has just appeared changes the framing.
        var target = new Vector2(wanted.At.X, wanted.At.Y) + block.DraggingAnchor;
        Pointers.Report(0, from, true);
        yield return null;
        var above = from + new Vector2(0, LiftHeight);
        for (int i = 1; i <= DragFrames; i++)
        {
            Pointers.Report(0, Vector2.Lerp(from, above, (float)i / DragFrames), true);
            yield return null;
        }
        for (int i = 1; i <= DragFrames; i++)
        {
            Pointers.Report(0, Vector2.Lerp(above, ToScreen(target), (float)i / DragFrames), true);
            yield return null;
        }
        yield return null;
        Pointers.Report(0, ToScreen(target), false);
        yield return null;
        yield return null;
    }

    static ScrollItem CardOf(string id) => Room!.UI!.blocksScroll.GetComponentsInChildren<ScrollItem>().Find(card => card.HasItem(id))
        ?? throw new InvalidOperationException($"The palette has no \"{id}\" left.");

    static IEnumerator BringIntoView(string id)
    {
        var palette = Room!.UI!.blocksScroll;
        for (int i = 0; i < MaxPaletteSteps; i++)
        {
            float x = Finger.CenterOf(CardOf(id).Transform).X, middle = Finger.CenterOf(palette.View).X;
            float reach = palette.View.Width / 2 * Canvas.PixelsPerUnit;
            if (MathF.Abs(x - middle) < reach) yield break;
            yield return Finger.Tap((x < middle ? palette.LeftArrow : palette.RightArrow).Transform);
            yield return Wait.RealSeconds(.3f);
        }
    }

    /// <summary>A screen position at which a raycast hits the block, or an identical one in the same cell.</summary>
    static Vector2 FindTouchPoint(ConstructionBlock block)
    {
        var camera = Room!.Controller!.GameplayCamera;
        var middle = new Vector2(block.Transform.Position.X, block.Transform.Position.Y);
        for (float y = -1.5f; y <= 1.5f; y += .1f)
            for (float x = -.5f; x <= 2.5f; x += .1f)
            {
                var position = ToScreen(middle + new Vector2(x, y));
                if (Stage.Raycast(camera.ScreenToRay(position)) is { } found && found.ID == block.ID
                    && found.Transform.Position == block.Transform.Position)
                    return position;
            }
        throw new InvalidOperationException($"\"{block.ID}\" can't be touched in {Room.Session!.LevelID}.");
    }

    static Vector2 ToScreen(Vector2 world) => Room!.Controller!.GameplayCamera.WorldToScreen(new(world, 0)).AsVector2();
}
