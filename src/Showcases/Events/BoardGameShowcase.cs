/*
 * Runs a board game round a ring of reward cells. Build sets the starting state and wires the
 * buttons, and Throw takes one roll and queues a sequence: announce the number, hop cell by cell,
 * then finish. Arrive advances the position after each hop, and Refresh redraws cells, lap rewards
 * and counters from moves and rolls. The isMoving flag is raised in Throw and lowered in Finish,
 * so only one sequence runs at a time.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The board game. It throws once by itself; when the dice are used up the offers come.</summary>
public class BoardGameShowcase : Showcase
{
    const int MostLaps = 12;

    /// <summary>
    /// Indexed by cell, so there must be at least BoardRing.Count entries, in ring order.
    /// </summary>
    static readonly (string Icon, int Amount)[] rewards =
    [
        ("gem", 10), ("coin", 20), ("coin", 30), ("hammer", 1), ("coin", 150), ("coin", 20), ("gem", 2), ("coin", 40),
        ("die", 2), ("coin", 25), ("hammer", 1), ("coin", 50), ("hammer", 3), ("coin", 30), ("gem", 3), ("coin", 60),
    ];

    /// <summary>
    /// Laps is the lap count that earns the reward. Build divides it by MostLaps to place the
    /// marks, so 3 of 12 sits at .25 and the last one at 1.
    /// </summary>
    static readonly (string Icon, string Amount, int Laps)[] lapRewards =
        [("coin", "500", 3), ("hammer", "10", 6), ("gem", "80", 9), ("hero-knight", "", MostLaps)];

    BoardLayout board = null!;
    /// <summary>
    /// The count of moves is never wrapped: its remainder by BoardRing.Count is the current cell
    /// and its quotient is the number of finished laps.
    /// </summary>
    int moves, rolls;
    bool isMoving;

    protected virtual int Rolls => 7;

    public override void Build()
    {
        // Starts with four laps done, five steps into the fifth.
        moves = 4 * BoardRing.Count + 5;
        rolls = Rolls;
        isMoving = false;
        board = new(EventMock.NewScreen(), [.. lapRewards.Select(reward => (float)reward.Laps / MostLaps)]);
        EventMock.Fill(board.Currencies);
        EventMock.Fill(board.Controls.Offers, "3", "10", waits: rolls == 0);
        board.Timer.Time.Text = "47:12:05";
        board.HeroPlace.AnchoredPosition = BoardRing.PlaceOf(moves);
        board.Controls.Animator.Play(rolls > 0 ? "ToRolling" : "ToOffers");
        board.Controls.Roll.Clicked += () => Throw(GameRandom.Range(1, 7));
        board.Controls.Auto.Clicked += Switch;
        Refresh();
        // Goes through the same guard as a click, so it does nothing when there are no rolls or a
        // throw is already under way.
        EventMock.After(1, () => Throw(5));
    }

    void Refresh()
    {
        int here = moves % BoardRing.Count, laps = moves / BoardRing.Count;
        for (int i = 0; i < BoardRing.Count; i++)
        {
            var cell = board.Cells[i];
            var (icon, amount) = rewards[i];
            // Cells up to and including the current one look spent. When a lap is completed, here
            // falls back to 0 and all the others become fresh again.
            cell.Top.Show(i <= here ? BoardCellLayout.SpentPicture : cell.Picture);
            cell.Top.Rect.AnchoredPosition = i == here ? BoardCellLayout.Raised : BoardCellLayout.Lowered;
            cell.Base.Show(BoardCellLayout.BasePicture, i <= here);
            cell.Icon.Show(icon, i <= here);
            cell.Amount.Quieten(i <= here);
            cell.Announcer.Icon.Show(icon);
            cell.Amount.Text = cell.Announcer.Text.Text = amount.ToString();
        }
        foreach (var (shown, (icon, amount, needed)) in board.Laps.Rewards.Zip(lapRewards))
        {
            bool isDone = laps >= needed;
            shown.Back.Show(LapRewardLayout.BackPicture, isDone);
            shown.Tag.Show(LapRewardLayout.TagPicture, isDone);
            shown.Icon.Show(icon, isDone);
            shown.Amount.Text = amount;
            shown.Laps.Text = needed.ToString();
            shown.Amount.Quieten(isDone);
            shown.Done.SceneObject.SetActive(isDone);
            // Refresh runs on every step, so a twinkle that is already playing is left alone
            // rather than restarted.
            if (isDone) shown.Twinkle.Stop();
            else if (!shown.Twinkle.IsPlaying) shown.Twinkle.Play();
        }
        board.Laps.Count.Text = $"LAPS {laps}/{MostLaps}";
        board.Laps.Fill.Fill = (float)laps / MostLaps;
        board.Controls.Rolls.Text = board.Currencies.Purses[CurrencyBarLayout.Dice].Amount.Text = rolls.ToString();
    }

    void Throw(int number)
    {
        if (isMoving || rolls == 0) return;
        isMoving = true;
        // The roll is paid at once, so the counter drops before the die lands.
        rolls = rolls - 1;
        Refresh();
        board.Controls.Hint.GetComponent<Animator>()!.SetTrigger("ResetTimer");
        board.Controls.RollBurst.Play();
        board.Die.Faces.LocalAngles = Die.AnglesOf(number);
        board.Die.Animator.SetTrigger("Roll");
        // The two waits add up to Hops.AfterThrow, so the announcement at .7 seconds does not
        // delay the first hop.
        var steps = new Sequence().Wait(.7f).Call(() => Announce(number)).Wait(Hops.AfterThrow - .7f)
            .Call(() => board.Hero.Skeleton.Set("JumpStart"));
        // The hops are created now, while moves still has its old value; Arrive raises it only as
        // the sequence plays. From 69 with a throw of 3, the targets are 70, 71 and 72.
        for (int i = 1; i <= number; i++) steps.Append(Hop(moves + i)).Call(Arrive).Wait(Hops.Pause);
        steps.Call(Finish);
    }

    void Announce(int number)
    {
        board.Number.Show($"roll-{number}");
        board.Number.Alpha = 1;
        board.Number.Rect.PopIn();
        board.NumberBurst.Play();
        EventMock.After(1, () => board.Number.Rect.PopOut());
    }

    Tween Hop(int move)
    {
        Vector2 from = BoardRing.PlaceOf(move - 1), to = BoardRing.PlaceOf(move);
        var height = from.Y == to.Y ? Hops.Arc : from.Y < to.Y ? Hops.Up : Hops.Down;
        // On a level hop the arc scales with the distance of that row from the middle. Otherwise
        // reach is the signed difference: from -100 to 100 it is 200, and on the way back -200.
        float reach = from.Y == to.Y ? MathF.Abs(from.Y) : to.Y - from.Y;
        // The tween itself is linear, so X moves evenly, while the height curve is read at an
        // eased share and rises quickly at first.
        return Tween.Value(0f, 1f, Hops.Seconds, share => board.HeroPlace.AnchoredPosition =
            new(float.Lerp(from.X, to.X, share), from.Y + reach * height.Evaluate(Ease.OutQuad.Evaluate(share)))).Eased(Ease.Linear);
    }

    void Arrive()
    {
        // Raises moves before Refresh, so the cell just reached is the one drawn as current.
        var cell = board.Cells[++moves % BoardRing.Count];
        Refresh();
        cell.StepBurst.Play();
        cell.Announcer.Play();
        // A remainder of 0 means the hero has just returned to the first cell and completed a lap.
        if (moves % BoardRing.Count == 0) board.LapBurst.Play();
    }

    void Finish()
    {
        isMoving = false;
        board.Hero.Skeleton.Set("JumpFinish");
        board.Die.Animator.SetTrigger("RollHide");
        // The offers appear only once the last throw has played out, not when the roll is spent.
        if (rolls == 0) board.Controls.Animator.SetTrigger("ChangeRollButtonsToFree");
    }

    void Switch()
    {
        // The groove's colour holds the on or off state; there is no separate flag, so both must
        // change together here.
        bool isOn = board.Controls.AutoGroove.Color != RollControlsLayout.GrooveOn;
        board.Controls.AutoGroove.Color = isOn ? RollControlsLayout.GrooveOn : RollControlsLayout.GrooveOff;
        board.Controls.AutoKnob.AnchoredPosition = isOn ? RollControlsLayout.KnobOn : RollControlsLayout.KnobOff;
    }
}

/// <summary>The board without dice, while the next video is waited for.</summary>
public sealed class BoardOffersShowcase : BoardGameShowcase
{
    /// <summary>
    /// Build then starts with the offers, and its delayed throw returns at the guard in Throw.
    /// </summary>
    protected override int Rolls => 0;
}
