using Engine;

namespace Gameplay.Construction;

/// <summary>The waves that run through a stage when blocks come and go.</summary>
public sealed class ConstructionBlockWaveSource(ConstructionStage stage)
{
    readonly List<Wave> waves = [];

    /// <param name="power">Above 0 it pushes away, below it draws near.</param>
    public void CreateWave(Vector3 position, float power)
    {
        waves.Add(new(position, Time.Real, power));
        stage.GridView?.OnBlockPlaced(position, power > 0);
    }

    /// <summary>Drops what has run out. The oldest come first.</summary>
    public void UpdateSelf(float deltaTime)
    {
        int old = 0;
        while (old < waves.Count && waves[old].Age >= Wave.LIFE_SEC) old++;
        if (old > 0) waves.RemoveRange(0, old);
    }

    /// <summary>How far all waves together move a point.</summary>
    public Vector3 GetWavesResult(Vector3 forPoint)
    {
        var sum = Vector3.Zero;
        foreach (var wave in waves) sum += wave.GetAffect(forPoint);
        return sum;
    }

    /// <summary>A ring that grows around a place.</summary>
    public readonly record struct Wave(Vector3 Position, double BurnTime, float Power)
    {
        public const float LIFE_SEC = 1.6666666f;

        const float DEF_POWER = .33f, SPEED = 12, WIDTH = 2, UN_WIDTH = .5f;

        public float Age => (float)(Time.Real - BurnTime);

        public Vector3 GetAffect(Vector3 forPoint)
        {
            var way = forPoint - Position;
            float distance = way.Length();
            if (distance == 0) return default;
            float beside = Math.Clamp(MathF.Abs(Age * SPEED + UN_WIDTH - distance) / WIDTH, 0, 1);
            return way * (Power * (1 - beside) * (1 - beside) * DEF_POWER / (distance * distance));
        }
    }
}
