using BaseUtils;
using Engine;
using Modules.General;

namespace Game.Tests.Foundation;

public sealed class UpdatingTests : WorldTest
{
    sealed class Ticker : ILateUpdatable
    {
        public int Ticks;

        public void CustomLateUpdate(float deltaTime) => Ticks++;
    }

    [Fact]
    public void PlainObjectsGetFrames()
    {
        var updater = new Updater();
        Services.CreateServiceSingleton<IUpdater, Updater>(updater);
        EngineLifecycleObject.CreateInstance();
        EngineLifecycleObject.CreateInstance();
        Assert.Single(World.Scenes.FindAll<EngineLifecycleObject>());

        var ticker = new Ticker();
        updater.Unregister(ticker);
        updater.Register(ticker);
        updater.Register(ticker);
        Play();
        updater.Unregister(ticker);
        Play();
        Assert.Equal(3, ticker.Ticks);
    }

    [Fact]
    public void ATryCatcherReportsTheLastStep()
    {
        var owner = new SceneObject("leaf", new SceneObject("root").Transform);
        _ = new TryCatcher(owner, follower =>
        {
            follower.Set(2);
            follower.Set("plank");
            throw new InvalidOperationException("Oh.");
        });
        _ = new TryCatcher(_ => throw new InvalidOperationException("No."));
        Assert.Equal([
            "TryCatcher event: Oh. on root/leaf with follower = STEP: 2 STR: plank",
            "TryCatcher event: No. with follower = STEP: -1",
        ], TakeErrors());
    }

    [Fact]
    public void AOneTimeCallbackMayRegisterTheNext()
    {
        int calls = 0;
        Action? callback = null;
        callback = () =>
        {
            calls++;
            callback = () => calls += 10;
        };
        ActionUtils.ResetAndCall(ref callback);
        ActionUtils.ResetAndCall(ref callback);
        ActionUtils.ResetAndCall(ref callback);
        Assert.Equal(11, calls);

        Action<int>? add = amount => calls += amount;
        Action<int, int>? addProduct = (a, b) => calls += a * b;
        ActionUtils.ResetAndCall(ref add, 100);
        ActionUtils.ResetAndCall(ref addProduct, 20, 50);
        Assert.Equal((1111, null, null), (calls, add, addProduct));
    }
}
