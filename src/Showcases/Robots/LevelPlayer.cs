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
    const int DragFrames = 12;

    /// <summary>What to build on each stage; the first solution if not set.</summary>
    public Func<StageFile, IReadOnlyList<PlacedBlocks>> Choice { get; set; } = static stage => stage.Solutions[0];

    /// <summary>How often it pressed go.</summary>
    public int Rides { get; private set; }

    static GameplayRoom? Room => GameplayRoom.Current;

    static State Now => GameplayRoom.CurrentState ?? State.None;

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
            while (Now != State.Building) yield return null;
            var file = Assets.Load<LevelFile>($"levels/{Room!.Session!.LevelID}")!;
            yield return Build(Choice(file.Stages[Room.Session.Sublevel - 1]).SelectMany(entry => entry.Blocks).ToList());
            yield return Finger.Tap(Room.UI!.buttonPassTheRoadSuccess.Transform);
            Rides++;
            while (Now == State.Building) yield return null;
        }
    }

    static IEnumerator Build(List<PlacedBlock> plan)
    {
        while (Stage.Blocks.FirstOrDefault(block => block.UserCanMove && !plan.Exists(wanted => Stands(block, wanted))) is { } extra)
        {
            var place = PlaceToTouch(extra);
            yield return Finger.Tap(place);
            yield return Finger.Tap(place);
            yield return null;
        }
        // Cards that are still growing back after a fall are passed over for their neighbours.
        var cards = Room!.UI!.blocksScroll.GetComponentsInChildren<ScrollItem>();
        while (cards.Exists(card => card.GetActualAnimationTimeLength() > 0)) yield return null;
        foreach (var wanted in plan.OrderBy(block => block.Kind.IsAttachment))
        {
            // Something may have lain in the way, like the last picture of the start.
            for (int tries = 0; CountStanding(wanted) < plan.Count(other => other == wanted); tries++)
            {
                if (tries == 9) throw new InvalidOperationException($"\"{wanted}\" can't be put down in {Room!.Session!.LevelID}.");
                yield return Drag(wanted);
            }
        }
    }

    static bool Stands(ConstructionBlock block, PlacedBlock wanted) =>
        block.ID == wanted.Kind.Id && Stage.Controller!.Grid.WorldToGrid(block.Transform.Position) == wanted.At;

    static int CountStanding(PlacedBlock wanted) => Stage.Blocks.Count(block => block.UserCanMove && Stands(block, wanted));

    static IEnumerator Drag(PlacedBlock wanted)
    {
        yield return BringIntoView(wanted.Kind.Id);
        var from = Finger.CenterOf(CardOf(wanted.Kind.Id).Transform);
        var block = Stage.FindAvailableBlockByID(wanted.Kind.Id)!;
        // In the world, and projected anew in each frame: a banner that has just appeared changes the framing.
        var target = new Vector2(wanted.At.X, wanted.At.Y) + block.DraggingAnchor;
        Pointers.Report(0, from, true);
        yield return null;
        // Straight up first: sideways would move the palette.
        var above = from + new Vector2(0, 120);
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
        for (int i = 0; i < 5; i++)
        {
            float x = Finger.CenterOf(CardOf(id).Transform).X, middle = Finger.CenterOf(palette.View).X;
            float reach = palette.View.Width / 2 * Canvas.PixelsPerUnit;
            if (MathF.Abs(x - middle) < reach) yield break;
            yield return Finger.Tap((x < middle ? palette.LeftArrow : palette.RightArrow).Transform);
            yield return Wait.RealSeconds(.3f);
        }
    }

    /// <summary>Somewhere on the block where no other one is on top; of several alike any will do.</summary>
    static Vector2 PlaceToTouch(ConstructionBlock block)
    {
        var camera = Room!.Controller!.GameplayCamera;
        var middle = new Vector2(block.Transform.Position.X, block.Transform.Position.Y);
        for (float y = -1.5f; y <= 1.5f; y += .1f)
            for (float x = -.5f; x <= 2.5f; x += .1f)
            {
                var place = ToScreen(middle + new Vector2(x, y));
                if (Stage.Raycast(camera.ScreenToRay(place)) is { } found && found.ID == block.ID
                    && found.Transform.Position == block.Transform.Position)
                    return place;
            }
        throw new InvalidOperationException($"\"{block.ID}\" can't be touched in {Room.Session!.LevelID}.");
    }

    static Vector2 ToScreen(Vector2 place)
    {
        var seen = Room!.Controller!.GameplayCamera.WorldToScreen(new(place, 0));
        return new(seen.X, seen.Y);
    }
}
