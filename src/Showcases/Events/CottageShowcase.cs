/*
 * Builds the cottage screen from mock data and keeps the hammer blows each thing has taken in
 * blows, which the methods here read to tell a storey's state. Build first deals out the Spent
 * hammers, then prepares the storeys and moves to the first page, so the counts must be there
 * before Prepare or GoTo runs. A tap on a thing goes through Strike, which adds a blow, redraws
 * through Show and, on the last blow, finishes the storey and opens the next. GoTo is the one
 * place that changes current, and it also decides whether the income or the offers are seen.
 */
using Art.Events;
using Engine;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Showcases;

/// <summary>The cottage while its workshop is furnished. The hammers work, and a swipe leads to the other storeys.</summary>
public class CottageShowcase : Showcase
{
    CottageLayout cottage = null!;
    /// <summary>
    /// Indexed by storey, then by thing. A count stays between 0 and the thing's Hammers: Spend
    /// caps it at the start and Strike stops at the full number.
    /// </summary>
    int[][] blows = [];
    int current;

    protected virtual int FirstPage => 1;

    /// <summary>Hammers spent so far, thing after thing from the ground floor upwards.</summary>
    protected virtual int Spent => 25;

    public override void Build()
    {
        cottage = new(EventMock.NewScreen());
        EventMock.Fill(cottage.Currencies);
        EventMock.Fill(cottage.Offers, "+5", "+10");
        var income = cottage.Income;
        income.Available.Fill.Fill = .62f;
        income.Available.Amount.Text = "7/12";
        income.Unavailable.Amount.Text = "0/12";
        income.PerHour.Text = "3";
        income.Collect.Clicked += Collect;
        int left = Spent;
        blows = [.. cottage.Rooms.Select(room => room.Plan.Things.Select(Spend).ToArray())];
        // Prepare looks at the storey below as well as its own, so the counts of the whole house
        // have to be dealt out by now.
        for (int i = 0; i < cottage.Rooms.Count; i++) Prepare(i);
        cottage.Pager.AddComponent<Swiping>(swiping => swiping.Swiped = by => GoTo(current + by, .5f));
        GoTo(FirstPage, 0);

        int Spend(Furnishing thing)
        {
            // Takes what the thing needs or what is left, whichever is less. With 25 hammers and
            // things of 10, 10 and 10, the counts become 10, 10 and 5, and later things get 0.
            int spent = Math.Min(left, thing.Hammers);
            left -= spent;
            return spent;
        }
    }

    protected void Collect() => ShowIncome(false);

    void ShowIncome(bool isAvailable)
    {
        cottage.Income.Collect.Interactable = isAvailable;
        cottage.Income.Available.Root.SetActive(isAvailable);
        cottage.Income.Unavailable.Root.SetActive(!isAvailable);
    }

    /// <summary>
    /// The storey below the ground floor, -1, counts as complete, so that the ground floor is open
    /// from the start.
    /// </summary>
    bool IsComplete(int room) => room < 0 || Share(room) >= 1;

    /// <summary>
    /// The cast keeps the division from being cut to a whole number: 5 blows of 20 give .25, not 0.
    /// As no thing goes over its Hammers, 1 is reached only when the last one is full.
    /// </summary>
    float Share(int room) => (float)blows[room].Sum() / cottage.Rooms[room].Plan.Things.Sum(thing => thing.Hammers);

    void Prepare(int index)
    {
        var room = cottage.Rooms[index];
        room.PreviewAnimator.SetTrigger("Hidden");
        room.PreviewButton.Clicked += () => MoveIn(room, "Show");
        for (int i = 0; i < room.Buttons.Count; i++)
        {
            // The handler runs after the loop has moved on, so it needs its own copy; i itself
            // would by then be the number of buttons.
            int thing = i;
            var sparks = Sparkles.Burst(room.Buttons[i].Animator.Transform).Lifted();
            room.Buttons[i].Button.Clicked += () => sparks.Play();
            room.Buttons[i].Button.Clicked += () => Strike(index, thing);
            Show(index, i, isNew: false);
        }
        // A storey above an unfinished one gets no trigger here; Strike sends it Open once the
        // storey below is done.
        if (IsComplete(index - 1)) room.Animator.SetTrigger(Share(index) > 0 ? "Opened" : "Open");
        if (!IsComplete(index)) return;
        Finish(room, "Completed");
        MoveIn(room, "Idle");
    }

    void Strike(int index, int thing)
    {
        var room = cottage.Rooms[index];
        // A full thing takes no more blows, which keeps Share from passing 1 and the finish below
        // from running twice.
        if (blows[index][thing] == room.Plan.Things[thing].Hammers) return;
        blows[index][thing]++;
        room.Buttons[thing].Animator.SetTrigger("AcceptBounce");
        Show(index, thing, isNew: true);
        if (!IsComplete(index)) return;
        Finish(room, "Complete");
        room.PreviewAnimator.SetTrigger("Show");
        if (index + 1 < cottage.Rooms.Count) cottage.Rooms[index + 1].Animator.SetTrigger("Open");
        // The page is called up again for its side effect: the storey is now complete, so GoTo
        // swaps the offers for the income.
        GoTo(index, 0);
    }

    /// <summary>
    /// Redraws one thing from its count. With isNew false the thing was finished before the screen
    /// opened, so the button goes straight to Hidden and the model skips its Show clip.
    /// </summary>
    void Show(int index, int thing, bool isNew)
    {
        var room = cottage.Rooms[index];
        var button = room.Buttons[thing];
        var model = room.Model.Things[thing];
        var plan = room.Plan.Things[thing];
        int done = blows[index][thing];
        button.Fill.Fill = (float)done / plan.Hammers;
        button.Count.Text = $"{done}/{plan.Hammers}";
        room.Progress.Fill = Share(index);
        if (done < plan.Hammers) return;
        button.Animator.SetTrigger(isNew ? "Hide" : "Hidden");
        model.SceneObject.SetActive(true);
        if (isNew) model.Set("Show");
        model.Add(plan.Idle, loops: true);
    }

    static void Finish(RoomLayout room, string trigger)
    {
        room.Animator.SetTrigger(trigger);
        room.Cobwebs.SetActive(false);
    }

    static void MoveIn(RoomLayout room, string clip)
    {
        room.PreviewAnimator.SetTrigger("Hide");
        room.Model.Resident.Skeleton.Enabled = true;
        room.Model.Resident.Skeleton.Set(clip, loops: true);
    }

    protected void GoTo(int page, float seconds)
    {
        // A swipe past either end stays on the last valid page: on the ground floor, -1 becomes 0.
        current = Math.Clamp(page, 0, cottage.Rooms.Count - 1);
        cottage.Content.AnchoredMoveTo(new(0, -current * CottageLayout.Storey), seconds).Eased(Ease.OutCubic);
        ShowIncome(true);
        cottage.Income.Root.SceneObject.SetActive(IsComplete(current));
        // Offers belong to the storey being built. One whose lower neighbour is unfinished shows
        // neither offers nor income.
        cottage.Offers.Root.SceneObject.SetActive(IsComplete(current - 1) && !IsComplete(current));
    }

    sealed class Swiping : Component, IBeginDrag, IDrag
    {
        public Action<int>? Swiped;

        /// <summary>
        /// The direction is settled once, when the drag begins: a Y under that of the press gives
        /// 1, the next storey up, and anything else gives -1.
        /// </summary>
        public void OnBeginDrag(PointerEvent e) => Swiped?.Invoke(e.Position.Y < e.PressPosition.Y ? 1 : -1);

        public void OnDrag(PointerEvent e) { }
    }
}

/// <summary>The first visit: the kitchen opens.</summary>
public sealed class CottageNewShowcase : CottageShowcase
{
    protected override int FirstPage => 0;
    protected override int Spent => 0;
}

/// <summary>Everything is built: a round through the house.</summary>
public sealed class CottageDoneShowcase : CottageShowcase
{
    protected override int FirstPage => 0;
    protected override int Spent => 100;

    public override void Build()
    {
        // The base has to run first, since Collect and GoTo work on the cottage it creates. The
        // later GoTo calls also make the collected income available again.
        base.Build();
        EventMock.After(1, Collect);
        EventMock.After(1.5f, () => GoTo(1, .5f));
        EventMock.After(3, () => GoTo(2, .5f));
    }
}
