using Engine;
using Engine.Physics;

namespace Gameplay;

/// <summary>The sand of a digging level, with its rocks, coins and gimmicks. The catchers below it end the level.</summary>
public sealed class SandController : SandBed
{
    /// <summary>The share of the rows that start filled.</summary>
    public const float FILLING_LEVEL = .82f;

    /// <summary>The lowest dropped coin starts so far above the centre, and each at most so far to the side.</summary>
    const float DropHeight = 15, DropSpread = 1.5f;

    /// <summary>A blast pushes no harder within this distance, so that a coin at its centre gets a finite impulse.</summary>
    const float MinBlastDistance = .5f;

    [Authored] public List<SandRock> Rocks = [];
    [Authored] public FieldCollider SandCollider = null!;
    [Authored] public GoldenPileItem SandCoinOriginal = null!;

    /// <summary>How many coins are dropped onto the sand at the start.</summary>
    [Authored] public int coinsCount = 20;

    /// <summary>The radius, in units, of the hole around each buried coin.</summary>
    [Authored] public float ExistingCoinsHoleSize = .4f;

    List<SandCustomObj> customObjs = [];

    /// <summary>The buried coins; blasts don't push the dropped ones.</summary>
    List<GoldenPileItem> coins = [];

    /// <summary>Whether each cell is rock. Empty before <see cref="Init"/>.</summary>
    public bool[,] Obstacles { get; private set; } = new bool[0, 0];

    /// <param name="drawingCallback">Called after every dig of the finger.</param>
    public void Init(Action? drawingCallback)
    {
        Prepare(drawingCallback);
        Fill(FILLING_LEVEL, Rocks);
        SandCollider.Field = Field;
        Obstacles = new bool[Field.Width, Field.Height];
        for (int y = 0; y < Field.Height; y++)
            for (int x = 0; x < Field.Width; x++) Obstacles[x, y] = HasTextureObstacleInQuad(x, y);
        customObjs = GetComponentsInChildren<SandCustomObj>();
        coins = GetComponentsInChildren<GoldenPileItem>();
        foreach (var coin in coins)
        {
            var center = ToMask(coin.Transform.LocalPosition.AsVector2());
            Dig(center, center, ExistingCoinsHoleSize / DrawingQuadScale);
        }
        for (int i = 0; i < coinsCount; i++)
        {
            var position = new Vector3(GameRandom.Range(-DropSpread, DropSpread), DropHeight + i, 0);
            Instantiate(SandCoinOriginal, Transform, prepare: coin => coin.Transform.LocalPosition = position);
        }
    }

    /// <summary>False until the HUD is ready, and while it shows an announcer.</summary>
    public bool CanListenUserTouches() =>
        GameplayRoom.Current is { Controller: not null, UI: { IsUIInited: true } ui } && !ui.IsAnnouncerPlaying();

    /// <summary>Digs along a segment in mask coordinates.</summary>
    /// <param name="checkActivation">Whether to wake the gimmicks near it.</param>
    public void DrawLine(Vector2 lineFrom, Vector2 lineTo, float lineRadius, bool useSandParticles, bool checkActivation)
    {
        Dig(lineFrom, lineTo, lineRadius);
        // Before the waking, since a gimmick may dig too, which clears the list of emptied cells.
        PlaySandFXs(useSandParticles);
        if (checkActivation) WakeGimmicks(ToLocal(lineFrom), ToLocal(lineTo), lineRadius * DrawingQuadScale);
    }

    /// <summary>Digs along a segment in local coordinates, and wakes the gimmicks near it.</summary>
    public void DrawCustomLine(Vector2 lineFrom, Vector2 lineTo, float lineRadius, bool useSandParticles) =>
        DrawLine(ToMask(lineFrom), ToMask(lineTo), lineRadius / DrawingQuadScale, useSandParticles, checkActivation: true);

    /// <summary>Plays the sound of the last dig and perhaps a spray, which comes with a haptic.</summary>
    public void PlaySandFXs(bool useSandParticles)
    {
        if (PlayDigEffects(useSandParticles)) Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }

    /// <summary>Pushes the buried coins away from a world point, with an impulse of the amplitude over their distance.</summary>
    public void AddExplosionForce(Vector3 fromPoint, float amplitude)
    {
        foreach (var coin in coins)
        {
            if (coin == null || !coin.IsActive) continue;
            var away = (coin.Transform.Position - fromPoint) with { Z = 0 };
            coin.Body.AddImpulse(away * amplitude / MathF.Max(away.LengthSquared(), MinBlastDistance * MinBlastDistance));
        }
    }

    protected override void DigWithFinger(Vector2 from, Vector2 to) =>
        DrawLine(from, to, DrawingPenRadius, useSandParticles: true, checkActivation: true);

    protected override void OnFrame()
    {
        if (Field != null && CanListenUserTouches()) UpdateDrawing();
    }

    /// <summary>Tests the whole segment, not only its end: a fast stroke must wake what a slow one does.</summary>
    void WakeGimmicks(Vector2 from, Vector2 to, float radius)
    {
        float lengthSquared = Vector2.DistanceSquared(from, to);
        foreach (var gimmick in customObjs)
        {
            if (gimmick == null) continue;
            float reach = radius + gimmick.TouchSize;
            var position = gimmick.Transform.LocalPosition.AsVector2();
            if (IsInLine(from, to, position, reach * reach, lengthSquared, 1 / lengthSquared)) gimmick.Activate();
        }
    }
}
