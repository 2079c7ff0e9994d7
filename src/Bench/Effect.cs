/*
 * Plays one effect and hands it back at once, first timed and then with its allocations counted.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Bench;

/// <summary>Playing a pooled effect below a parent, and returning it.</summary>
sealed class Effect : Benchmark
{
    const int Rounds = 2000;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        var effects = new EffectService();
        effects.Initialize(BuilderSettingsHub.Instance.Effects);
        var parent = new SceneObject("Parent").Transform;
        // Median gives milliseconds, hence the factor for microseconds. Its rounds also come
        // before the memory figure, so first uses of the effect are not counted there.
        yield return new("effect", Median(Rounds, PlayAndReturn) * 1000, 4, "µs");
        yield return new("effect-memory", MedianBytes(Rounds, PlayAndReturn), 0, "bytes");

        void PlayAndReturn() => effects.ReturnHandlerToPool(effects.PlaySystemOnce(EffectKeys.FxGUICottageHammerUse, parent: parent)!);
    }
}
