using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Gameplay;

/// <summary>The axe level: a cauldron fills a mould of sand, and the player rubs the sand away until the blade lies bare.</summary>
public sealed class AxeCreationController : SandBed
{
    /// <summary>The lengths of the timed states, in real seconds.</summary>
    public const float STATE_LENGTH_INTRO = 2, STATE_LENGTH_CAULDRONBACK = 1, STATE_LENGTH_CAULDRONPOURING = 3,
        STATE_LENGTH_CAULDRONPOUR = 0, STATE_LENGTH_CONGRATULATIONS = .5f, STATE_LENGTH_END = 3;

    public const string ANIMATION_TRIGGER_CAULDRONPOUR = "up", ANIMATION_TRIGGER_CAULDRONBACK = "down",
        ANIMATION_TRIGGER_COLLECT = "collect";

    const string ForegroundState = "Show";

    /// <summary>In cells: a crumb is sand that nowhere within this reach lies deeper than this below its edge.</summary>
    const int CrumbReach = 3;
    const float CrumbDepth = 1.5f;

    [Authored] public AxeInSand AxeInSand = null!;
    [Authored] public Animator cauldron = null!;

    /// <summary>The veil and the rays behind the collected axe.</summary>
    [Authored] public Animator foreground = null!;
    [Authored] public Particles liquidMetalParticle = null!, levelFinishParticle = null!;

    GameplayRoomController? gameplayRoomController;
    float stateTime;

    /// <summary>In the order in which they follow each other.</summary>
    public enum State { None, Intro, PouringStart, Pouring, PouringFinish, DrawingOnSand, Congratulations, Finishing, End }

    public State CurrentState { get; private set; }

    /// <summary>Whether each cell covers the blade and has not been dug.</summary>
    public bool[,] AxeObstacles { get; private set; } = new bool[0, 0];

    /// <summary>How many cells still cover the blade.</summary>
    public int AxeObstaclesCount { get; private set; }

    public int AxeObstaclesCountAtStart { get; private set; }

    /// <summary>Whether the player has dug enough.</summary>
    public bool IsBladeBare => CurrentState > State.DrawingOnSand;

    /// <summary>Null for the states that don't end by themselves.</summary>
    float? StateLength => CurrentState switch
    {
        State.Intro => STATE_LENGTH_INTRO,
        State.PouringStart => STATE_LENGTH_CAULDRONBACK,
        State.Pouring => STATE_LENGTH_CAULDRONPOURING,
        State.PouringFinish => STATE_LENGTH_CAULDRONPOUR,
        State.Congratulations => STATE_LENGTH_CONGRATULATIONS,
        State.Finishing => STATE_LENGTH_END,
        _ => null,
    };

    /// <param name="drawingCallback">Called after every dig of the finger.</param>
    public void Init(Action? drawingCallback)
    {
        Prepare(drawingCallback);
        gameplayRoomController = GetComponentInParent<GameplayRoomController>();
        AxeInSand.Init();
        FillSand();
        FillObstacleField();
        SetState(State.Intro);
    }

    /// <summary>Fills the mould to its top.</summary>
    public void FillSand() => Fill(level: 1, rocks: []);

    /// <summary>Finds and counts the cells that cover the blade.</summary>
    public void FillObstacleField()
    {
        AxeObstacles = new bool[Field.Width, Field.Height];
        AxeObstaclesCount = 0;
        for (int y = 0; y < Field.Height; y++)
            for (int x = 0; x < Field.Width; x++)
            {
                AxeObstacles[x, y] = AxeInSand.IsOnBlade(Transform.ToWorld(new(Field.CenterOf(x, y), 0)));
                if (AxeObstacles[x, y]) AxeObstaclesCount++;
            }
        AxeObstaclesCountAtStart = AxeObstaclesCount;
    }

    /// <summary>Enters a state and runs its entry actions, unless it is the current one.</summary>
    public void SetState(State newState)
    {
        if (newState == CurrentState) return;
        CurrentState = newState;
        stateTime = 0;
        switch (newState)
        {
            case State.PouringStart:
                cauldron.SetTrigger(ANIMATION_TRIGGER_CAULDRONPOUR);
                break;
            case State.Pouring:
                liquidMetalParticle.Play();
                break;
            case State.PouringFinish:
                cauldron.SetTrigger(ANIMATION_TRIGGER_CAULDRONBACK);
                liquidMetalParticle.Stop();
                break;
            case State.Finishing:
                AxeInSand.GetComponent<Animator>()!.SetTrigger(ANIMATION_TRIGGER_COLLECT);
                foreground.Play(ForegroundState);
                levelFinishParticle.Play();
                break;
            case State.End:
                Win();
                break;
        }
    }

    /// <summary>Digs along a segment in mask coordinates.</summary>
    public void DrawLine(Vector2 lineFrom, Vector2 lineTo, float lineRadius)
    {
        Dig(lineFrom, lineTo, lineRadius);
        PlaySandFXs();
    }

    /// <summary>Plays the sound of the last dig, and perhaps a spray.</summary>
    public void PlaySandFXs() => PlayDigEffects(withSpray: true);

    protected override void DigWithFinger(Vector2 from, Vector2 to)
    {
        DrawLine(from, to, DrawingPenRadius);
        RemoveCrumbs();
    }

    protected override void OnCellEmptied(int x, int y)
    {
        if (!AxeObstacles[x, y]) return;
        AxeObstacles[x, y] = false;
        AxeObstaclesCount--;
        bool isEnough = AxeObstaclesCount <= Env.Instance.ABTestData.minigameThreshold * AxeObstaclesCountAtStart;
        if (isEnough && !IsBladeBare) SetState(State.Congratulations);
    }

    protected override void OnFrame()
    {
        stateTime += Time.UnscaledDelta;
        if (CurrentState == State.DrawingOnSand) UpdateDrawing();
        else if (stateTime > StateLength) SetState(CurrentState + 1);
        // The hand must not ask for a gesture that is still ignored.
        gameplayRoomController?.IsTutorialReady = CurrentState >= State.DrawingOnSand;
    }

    /// <summary>Strokes leave specks that are too small to see, which would keep a blade that looks bare from counting.</summary>
    void RemoveCrumbs()
    {
        for (int y = 0; y < Field.Height; y++)
            for (int x = 0; x < Field.Width; x++)
            {
                if (!AxeObstacles[x, y] || !IsCrumb(x, y)) continue;
                var center = ToMask(Field.CenterOf(x, y));
                Dig(center, center, Field.CellSize / DrawingQuadScale);
            }
    }

    bool IsCrumb(int cellX, int cellY)
    {
        for (int y = Math.Max(cellY - CrumbReach, 0); y <= Math.Min(cellY + CrumbReach, Field.Height - 1); y++)
            for (int x = Math.Max(cellX - CrumbReach, 0); x <= Math.Min(cellX + CrumbReach, Field.Width - 1); x++)
                if (Field[x, y] < -CrumbDepth * Field.CellSize) return false;
        return true;
    }

    void Win()
    {
        StopActivity();
        // This level has no countdown, at whose end the other bonus levels are paid.
        gameplayRoomController?.ApplyRewardedCoins();
        gameplayRoomController?.MakeWin();
    }
}
