using Engine;
using Game.Tests.Level.Gimmicks;
using Gameplay.Character;
using Modules.Sound;
using static Gameplay.Character.TransportController;

namespace Game.Tests.Level.Actors;

public sealed class TransportSoundTests : GimmickTest
{
    [Theory]
    [InlineData(State.Idle, "FireCamp")]
    [InlineData(State.Movement, "TransportLoop")]
    public void TheKettlePlaysOneLoopForItsStateUntilItIsDeactivated(State state, string loop)
    {
        var kettle = EngineObject.Instantiate(Assets.Load<TransportSoundManager>("transports/transport_02")!);
        kettle.UpdateState(State.Win);
        kettle.UpdateState(state);
        Play(20);
        Assert.StartsWith(loop, Assert.Single(Playing()));
        kettle.SceneObject.SetActive(false);
        Play();
        Assert.Empty(Playing());
    }

    IEnumerable<string> Playing() => World.Scenes.FindAll<AudioSourceWrapper>()
        .Where(sound => sound.Source is { IsPlaying: true }).Select(sound => sound.Source!.Clip!.Name);
}
