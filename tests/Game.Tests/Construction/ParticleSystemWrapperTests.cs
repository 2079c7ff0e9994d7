using Engine;
using Engine.Rendering;
using Gameplay;
using Modules.General.Pool;

namespace Game.Tests.Construction;

public sealed class ParticleSystemWrapperTests : WorldTest
{
    [Theory]
    [InlineData(true), InlineData(false)]
    public void AnEffectEndsOnceAndIsKeptOnlyIfItCameFromThePool(bool isPooled)
    {
        var template = Template.Make("Effect", root =>
            root.AddComponent<ParticleSystemWrapper>(made => made.rootSystem = root.AddComponent<Particles>()));
        var effect = isPooled ? PoolManager.Instance.Pool.TakeObject(template)! : EngineObject.Instantiate(template);
        var wrapper = effect.GetComponent<ParticleSystemWrapper>()!;
        int ends = 0;
        wrapper.Initialize(_ => ends++);
        wrapper.Play();
        wrapper.Pause();
        wrapper.Play();
        wrapper.CustomUpdate(0);
        Assert.True(wrapper.IsAlive);

        wrapper.shouldDestroy = true;
        wrapper.CustomLateUpdate(0);
        wrapper.CustomLateUpdate(0);
        Play();
        Assert.Equal((1, isPooled, false), (ends, effect != null, effect!.IsActive));
    }
}
