/*
 * Builds a season track of twelve levels and plays one level up on it. Four Track objects hold the
 * state: free rewards, pass rewards, the grand prize and the bonus, in that order, each with its
 * cells and a count of claims. Together with reached they determine how a cell looks, and Refresh
 * redraws the cells from them after a claim or a level up. Build must fill the tracks before the
 * first Refresh, which reads the single cells of the last two. LevelUp runs on a timer and raises
 * reached only at the end of its animation.
 */
using Art.Events;
using Engine;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The season's track with rewards in every state. They can be claimed, and after a while one more level is reached.</summary>
public class SeasonShowcase : Showcase
{
    const int Levels = 12;

    static readonly (string Icon, int Amount)[]
        free = [("coin", 100), ("hammer", 2), ("die", 3), ("coin", 250), ("prize-striker", 0), ("gem", 10)],
        pass = [("gem", 20), ("prize-wheel-gems", 0), ("hammer", 10), ("hero-sleeper", 0), ("prize-wheel-weapon", 0),
            ("prize-wheel-hero", 0)];

    SeasonLayout season = null!;
    Track[] tracks = [];
    int reached;

    protected virtual int Reached => 3;
    protected virtual bool IsHappy => false;

    /// <summary>
    /// Usable only once Build has added the grand prize to its track.
    /// </summary>
    protected SeasonCellLayout Main => tracks[2].Cells[0].Cell;

    public override void Build()
    {
        season = new(EventMock.NewScreen());
        reached = Reached;
        FillHead(season.Head);
        // With 3 levels reached, the free track starts with 1 claim and the pass track with 2, so
        // the free track has two rewards open and the pass track one.
        tracks = [new(Math.Max(reached - 2, 0)), new(reached - 1), new(0), new(0)];
        for (int i = 0; i < Levels; i++)
        {
            AddBadge(i);
            // The rewards repeat when the list runs out: level 7 takes entry 7 % 6 = 1, the two
            // hammers.
            Add(tracks[0], SeasonCellLayout.Free(season.Free), free[i % free.Length]);
            Add(tracks[1], SeasonCellLayout.Pass(season.Pass), pass[i % pass.Length]);
        }
        Add(tracks[2], SeasonCellLayout.Grand(season.Grand, "GRAND PRIZE"), ("beaver-portrait", 0));
        Add(tracks[3], SeasonCellLayout.Grand(season.Grand, "BONUS"), ("gem-heap", 50));
        season.Content.Height = season.LockLine.Dusk.Height = season.HeightFor(Levels);
        season.View.AddComponent<ScrollView>(view =>
        {
            view.Content = season.Content;
            view.Horizontal = false;
            view.Limit = ScrollLimit.Clamped;
        });
        EventMock.After(.04f, ScrollToLine);
        PlaceLine(reached);
        Refresh();
        EventMock.After(1.5f, LevelUp);
    }

    void FillHead(SeasonHeadLayout head)
    {
        head.Title.Text = "AUTUMN CLIMB";
        head.Nameplate.Text = "Win Birk the beaver!";
        head.Timer.Time.Text = "6d:14h";
        head.Fill.Fill = .6f;
        head.Points.Text = "60/100";
        Beaver.Make(head.PreviewRoot, 156).Lifted(Layering.HeaderModels);
        if (IsHappy) EventMock.StartHappyHours(head.HappyHours, head.Timer);
    }

    void AddBadge(int level)
    {
        var badge = new LevelBadgeLayout(season.Levels);
        // Each new badge goes in front of its siblings, so the badges end up ordered from the
        // highest level to the lowest.
        badge.Root.SiblingIndex = 0;
        badge.Back.Show(BadgeOf(level));
        badge.Number.Text = level > 0 ? level.ToString() : "";
        badge.Icon.SceneObject.SetActive(level == 0);
        badge.Separator.SetActive(level < Levels - 1);
    }

    /// <summary>
    /// Last takes the final entry whose From is not above the level, so the table has to run
    /// upwards and begin at 0 or lower. Level 12 gets the main badge, and 13, reached after the
    /// top, the bonus one.
    /// </summary>
    static string BadgeOf(int level) =>
        level > Levels ? "badge-bonus" : level == Levels ? "badge-main" : SeasonLooks.Badges.Last(badge => badge.From <= level).Picture;

    void Add(Track track, SeasonCellLayout cell, (string Icon, int Amount) reward)
    {
        // The cell's place is taken before it is added, so it equals the cell's level in the two
        // long tracks and 0 in the single ones.
        int index = track.Cells.Count;
        track.Cells.Add((cell, reward.Icon));
        cell.Root.SiblingIndex = 0;
        cell.Amount.Text = reward.Amount > 0 ? $"+{reward.Amount}" : "";
        cell.NotReached.Clicked += () => cell.Animator.SetTrigger("Lock");
        cell.Claim.Clicked += () =>
        {
            // Rewards are claimed strictly in order. A cell further up only plays its announcer,
            // and one already claimed does nothing.
            if (index > track.Claimed) cell.Announcer.Play();
            if (index != track.Claimed) return;
            track.Claimed++;
            cell.Burst.Play();
            Refresh();
        };
    }

    void Refresh()
    {
        season.Head.Badge.Show(BadgeOf(reached));
        season.Head.NextLevel.Text = reached < Levels ? reached.ToString() : "";
        // The grand prize and the bonus take turns: claiming the first hides it and brings up the
        // second.
        Main.Root.SceneObject.SetActive(tracks[2].Claimed == 0);
        tracks[3].Cells[0].Cell.Root.SceneObject.SetActive(tracks[2].Claimed > 0);
        foreach (var track in tracks)
            foreach (var (index, (cell, icon)) in track.Cells.Index())
            {
                // Level 3 is still locked when 3 are reached, as 3 >= 3. A track of one cell
                // counts as level 12 whatever its index, so it opens only at 13, one step past the
                // top.
                bool isClaimed = index < track.Claimed, isLocked = (track.Cells.Count == 1 ? Levels : index) >= reached;
                // One cell in a track can be ready at most: the first unclaimed one, if it is not
                // locked.
                bool isReady = index == track.Claimed && !isLocked;
                cell.Back.Show(isClaimed ? cell.SpentPicture : cell.Picture);
                cell.Icon.Show(icon, isClaimed);
                cell.Amount.Quieten(isClaimed);
                cell.PlankBack.Show(isReady ? SeasonCellLayout.ReadyPlank : SeasonCellLayout.WaitingPlank);
                cell.Check.Alpha = isClaimed ? 1 : 0;
                cell.Lock.Alpha = isLocked ? 1 : 0;
                cell.Plank.Alpha = isClaimed || isLocked ? 0 : 1;
                cell.NotReached.SceneObject.SetActive(isLocked);
                cell.Animator.SetTrigger(isReady ? "CanClaim" : "Idle");
                if (isReady) cell.Twinkle.Play();
                else cell.Twinkle.Stop();
            }
    }

    /// <summary>So that the barrier lies two thirds up.</summary>
    void ScrollToLine()
    {
        // With rows of 100, a view of 600 and 12 reached, the line is at 1250 and the content
        // moves by 1250 - 396 = 854. The clamp keeps the content's ends from coming into view, and
        // needs content at least as tall as the view, since Math.Clamp throws when its bounds are
        // reversed.
        float line = (reached + .5f) * SeasonLayout.Row, seen = season.View.Height;
        season.Content.AnchoredPosition = new(0, -Math.Clamp(line - seen * .66f, 0, season.Content.Height - seen));
    }

    /// <summary>
    /// Takes a fraction too, so the tween in LevelUp can slide the barrier between rows: 3.5 lies
    /// halfway from level 3 to level 4.
    /// </summary>
    void PlaceLine(float level) => season.LockLine.Line.AnchoredPosition = season.LockLine.Dusk.AnchoredPosition =
        new(0, SeasonLayout.FirstRow + level * SeasonLayout.Row);

    void LevelUp()
    {
        var head = season.Head;
        var line = season.LockLine;
        // The bar fills, the lock hides, and only after OpenTime does the line move: one row
        // normally, three from the top level, where it has to clear the large prize.
        new Sequence().Append(head.Fill.FillTo(1, .5f))
            .Call(() =>
            {
                head.Points.Text = "100/100";
                head.BarAnimator.SetTrigger("FillBar");
                head.LevelBurst.Play();
                line.Animator.SetTrigger("Hide");
            })
            .Wait(LockLineLayout.OpenTime).Append(Tween.Value(reached, reached + (reached < Levels ? 1f : 3f), .5f, PlaceLine))
            .Call(() =>
            {
                // Raised only now, so that the new cells unlock once the barrier has arrived; the
                // bar then starts again from empty.
                reached = reached + 1;
                head.Fill.Fill = 0;
                head.Points.Text = "0/100";
                head.BarAnimator.SetTrigger("NextLevel");
                line.Animator.SetTrigger("Show");
                Refresh();
            });
    }

    sealed class Track(int claimed)
    {
        public readonly List<(SeasonCellLayout Cell, string Icon)> Cells = [];
        /// <summary>
        /// Both the number of claimed rewards and the index of the next one to claim.
        /// </summary>
        public int Claimed = claimed;
    }
}

/// <summary>The top of the track, during happy hours: the main reward is reached, and gives way to the bonus.</summary>
public sealed class SeasonTopShowcase : SeasonShowcase
{
    /// <summary>
    /// At 12 the grand prize is still locked; the level up in the base makes it 13 and opens it.
    /// </summary>
    protected override int Reached => 12;
    protected override bool IsHappy => true;

    public override void Build()
    {
        base.Build();
        // The level up begins at 1.5 seconds and takes one second plus OpenTime, so the click is
        // timed to come after it.
        EventMock.After(4, Main.Claim.Click);
    }
}
