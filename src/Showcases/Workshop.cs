/*
 * Lets a player build a road on a loaded level, test it with a cart and start over. Build loads
 * the stage and sets up the camera and the current room, then adds a Bench that runs the rest.
 * While the room's state is Building, Bench moves blocks between tray and road; after Go, a
 * TrialRide leads the cart until it falls and physics takes over. Restart undoes the ride and ends
 * in Prepare, the same step that readies the first attempt. The tray's cards and the stage's
 * available blocks hold the same counts and must change together.
 */
using System.Numerics;
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Physics;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;

namespace Showcases;

/// <summary>A level to build in: drag blocks from the tray and on the grid, press go, and see whether the road holds.</summary>
public sealed class Workshop : Showcase
{
    public const string LevelName = "levels/canyon_chain_lvl_04";

    public override void Build()
    {
        LevelBench.StartGame();
        var stage = LevelBench.Load(LevelName);
        var lens = new Lens();
        var camera = Diorama.Look(Moods.Day, stage.CameraPosition, stage.CameraHeight / 2, lens);

        var room = new SceneObject("Room").AddComponent<GameplayRoomController>();
        (room.Construction, room.cameraController, room.RoomState) =
            (stage.Controller, camera.AddComponent<GameplayCameraController>(look => look.Camera = camera), new());
        // The room has to be current, with its controller and state set, before Bench starts, for
        // Bench reads its state through GameplayRoom.Current.
        Env.Instance.Rooms.currentRoom = new GameplayRoom { RoomController = room, Session = new() };
        room.AddComponent<Bench>(bench => bench.Stage = stage);
    }

    /// <summary>Lets the player build, ride and begin anew.</summary>
    sealed class Bench : Component
    {
        /// <summary>
        /// Keyed by block ID, the same ID that finds the entry in Stage.AvailableBlocks.
        /// </summary>
        readonly Dictionary<string, BlockCard> cards = [];
        /// <summary>
        /// Null until the first Go.
        /// </summary>
        TrialRide? ride;
        SceneObject? cart;

        public ConstructionStage Stage = null!;

        GameplayRoomState State => GameplayRoom.Current!.Controller!.RoomState!;

        protected override void OnStarted()
        {
            var canvas = Canvas.Make("Workshop");
            var (restart, go) = (Kit.RoundButton(canvas.Rect, "restart", Tone.Gold, 68), Kit.GoButton(canvas.Rect));
            restart.Rect.At(Anchors.TopRight, -52, -54);
            restart.Clicked += Restart;
            ((RectTransform)go.Transform.Parent!).At(Anchors.BottomRight, -100, 260);
            go.Clicked += Go;
            for (int i = 0; i < Stage.AvailableBlocks.Count; i++) AddCard(canvas.Rect, i, Stage.AvailableBlocks[i]);
            cart = EngineObject.Instantiate(Assets.Load<SceneObject>("Cast/Soapbox")!);
            cart.Transform.LocalScale = new(1.1f);
            cart.AddComponent<BoxCollider>(box => (box.Size, box.Middle) = (new(1, .5f, .6f), new(0, .3f, 0))).Enabled = false;
            var rider = Diorama.AddActor("Traveller", default, 0).Transform;
            rider.SetParent(cart.GetComponent<Vehicle>()!.Seat, keepWorldPose: false);
            Prepare();
        }

        protected override void OnFrame()
        {
            // Outside Building the frame belongs to the cart alone, so blocks can't be picked up
            // during a ride.
            if (State.CurrentState != GameplayRoomState.State.Building)
            {
                MoveCart();
                return;
            }
            if (!Pointers.Primary.IsPressed || !Pointers.Primary.IsHeldOverWorld) return;
            var ray = GameplayRoom.Current!.Controller!.GameplayCamera.ScreenToRay(Pointers.Primary.Position);
            // A ray that meets no block gives null, and the press is ignored.
            if (Stage.Raycast(ray) is { } block) PickUp(block);
        }

        void PickUp(ConstructionBlock block)
        {
            // The restorer is told while the block is still part of the construction, before
            // dragging begins.
            Stage.Restorer!.OnRemoveBlockFromConstruction(block);
            block.StartDragging(_ => Stage.Controller!.FullRefreshPath(), id =>
            {
                // The tray gets its block back only if the removal succeeds; otherwise the count
                // would grow while the block stayed on the road.
                if (Stage.TryToRemoveBlockFromConstruction(block, needDestroyingFX: false)) Give(id, 1);
            });
        }

        void AddCard(RectTransform canvas, int index, AvailableBlocksInfo available)
        {
            var card = Kit.Card(canvas, $"block-{available.Block.ID}", available.Count);
            // Centres the row of cards, 134 apart. With four cards the offsets are -201, -67, 67
            // and 201; dividing by 2f keeps the halves.
            card.Rect.At(Anchors.Bottom, (index - (Stage.AvailableBlocks.Count - 1) / 2f) * 134, 110);
            card.AddComponent<Taking>(taking => taking.Taken = () => Take(available));
            cards[available.Block.ID] = card;
        }

        void Take(AvailableBlocksInfo available)
        {
            if (available.Count == 0 || State.CurrentState != GameplayRoomState.State.Building) return;
            // The block leaves the tray's count as soon as the drag begins, and the callback given
            // to CreateDraggedBlock puts it back.
            Give(available.Block.ID, -1);
            Stage.Controller!.CreateDraggedBlock(available.Block.ID, null, id => Give(id, 1));
        }

        void Give(string id, int count)
        {
            // The ID must belong to an available block, since neither a missing entry nor a
            // missing card is handled here.
            var available = Stage.AvailableBlocks.Find(entry => entry.Block.ID == id)!;
            // One assignment sets both the stage's count and the number on the card, which keeps
            // them equal. A negative count takes blocks away.
            cards[id].Left = available.Count += count;
        }

        void Go()
        {
            // A broken path, or a ride already under way, leaves everything as it is.
            if (State.CurrentState != GameplayRoomState.State.Building || Stage.PathBroken) return;
            State.SetStateWalking();
            Stage.SetGridVisibility(false);
            ride = TrialRide.Begin(Stage, .7f * 1.38f);
        }

        void Restart()
        {
            // The ride and the cart's physics go first, so that neither acts on the road while it
            // is being restored.
            if (ride != null) Destroy(ride.SceneObject);
            Destroy(cart!.GetComponent<Body>());
            cart.GetComponent<BoxCollider>()!.Enabled = false;
            Stage.StopSimulation();
            Stage.ResetMaxTension();
            Stage.Restorer!.RestoreConstruction();
            // These counts replace the old ones and are not added to them, so whatever was taken
            // or given back before has no effect. An ID without a card is passed over.
            foreach (var (id, count) in Stage.Restorer.GetNoPresentBlocksCount())
                if (cards.TryGetValue(id, out var card))
                    card.Left = Stage.AvailableBlocks.Find(entry => entry.Block.ID == id)!.Count = count;
            Prepare();
        }

        void Prepare()
        {
            // Runs after the cart is made and again after each restore, because the control
            // points, portal roads and path are worked out from the blocks now in place.
            Stage.PrecalculateControlPoints();
            Stage.CreatePortalRoads();
            Stage.Controller!.FullRefreshPath();
            Stage.DisableUnmovableColliders();
            Stage.SetGridVisibility(true);
            State.SetStateBuilding();
            cart!.Transform.SetPose(new(Stage.GetWorldStartPoint(), Play.Middle), Quaternion.Identity);
        }

        void MoveCart()
        {
            // Once the cart has a Body, physics moves it; setting its pose here as well would
            // overrule the fall.
            if (ride == null || cart!.GetComponent<Body>() != null) return;
            if (ride.Outcome == TrialRide.Verdict.Fallen)
            {
                // Until now it must not push the road about.
                cart.GetComponent<BoxCollider>()!.Enabled = true;
                cart.AddComponent<Body>(body => body.IsFlat = true);
                return;
            }
            // Up to the fall the cart has no physics of its own and just copies the place and tilt
            // of the ride.
            cart!.Transform.SetPose(new(ride.Place, Play.Middle), Turn.FromAngles(0, 0, ride.Tilt));
        }
    }

    /// <summary>Told when a finger comes down on it.</summary>
    sealed class Taking : Component, IPointerDown
    {
        public Action? Taken;

        public void OnPointerDown(PointerEvent e) => Taken?.Invoke();
    }
}
