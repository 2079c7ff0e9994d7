using Engine;

namespace Gameplay.Construction;

/// <summary>The waves that run through a stage when blocks are placed and removed.</summary>
public sealed class ConstructionBlockWaveSource(ConstructionStage stage)
{
    readonly List<Wave> waves = [];

    /// <param name="power">A positive wave pushes away from the position, a negative one pulls towards it.</param>
    public void CreateWave(Vector3 position, float power)
    {
        waves.Add(new(position, Time.Real, power));
        stage.GridView?.OnBlockPlaced(position, power > 0);
    }

    /// <summary>Removes the expired waves, which are the first in the list.</summary>
    public void UpdateSelf(float deltaTime)
    {
        int expired = 0;
        while (expired < waves.Count && waves[expired].Age >= Wave.LIFE_SEC) expired++;
        if (expired > 0) waves.RemoveRange(0, expired);
    }

    /// <summary>The displacement of a world point by all waves together.</summary>
    public Vector3 GetWavesResult(Vector3 forPoint)
    {
        var sum = Vector3.Zero;
        foreach (var wave in waves) sum += wave.GetAffect(forPoint);
        return sum;
    }

    /// <summary>A ring that expands from a position, since a moment in real time.</summary>
    public readonly record struct Wave(Vector3 Position, double BurnTime, float Power)
    {
        public const float LIFE_SEC = 1.6666666f;

        const float DEF_POWER = .33f, SPEED = 12, WIDTH = 2, UN_WIDTH = .5f;

        public float Age => (float)(Time.Real - BurnTime);

        public Vector3 GetAffect(Vector3 forPoint)
        {
            var offset = forPoint - Position;
            float distance = offset.Length();
            if (distance == 0) return default;
            float falloff = Math.Clamp(MathF.Abs(Age * SPEED + UN_WIDTH - distance) / WIDTH, 0, 1);
            return offset * (Power * (1 - falloff) * (1 - falloff) * DEF_POWER / (distance * distance));
        }
    }
}
