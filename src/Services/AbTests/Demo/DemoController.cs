using Engine;

namespace Modules.AbTest.Demo;

/// <summary>A sample component that starts the A/B-test service without the queue, and logs the values it gets.</summary>
public sealed class DemoController : Component
{
    protected override void OnCreated() =>
        AbTestService.Instance.Initialize(
            new AbTestServiceSettings { ProjectName = "test", TestData = [new GameTestData()] }, OnLaunchGame);

    static void OnLaunchGame() => Log.Info(AbTestService.Instance.GetTestData<GameTestData>().ToString());
}
