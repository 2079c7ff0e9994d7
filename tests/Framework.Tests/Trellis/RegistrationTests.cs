using Engine;
using Modules.General;
using Modules.Trellis;
using Modules.Trellis.Ioc;

namespace Framework.Tests.Trellis;

public sealed class RegistrationTests : WorldTest
{
    static readonly Dictionary<string, Action<IServiceContainer>> forms = new()
    {
        ["factory, transient"] = container => container.AddTransientService<Tool, ITool>(_ => new Tool()),
        ["factory, scoped"] = container => container.AddScopedService<Tool, ITool>(_ => new Tool()),
        ["instance"] = container => container.AddSingletonService<Tool, ITool>(new Tool()),
        ["builder, type"] = container => container.CreateService().SetImplementationType<Tool>().BindTo<ITool>().AsTransient(),
        ["builder, factory"] = container =>
            container.CreateService(typeof(Tool)).SetImplementationFactory(_ => new Tool()).BindTo<ITool>().AsScoped(),
        ["builder, instance"] = container => container.CreateService((object)new Tool()).BindTo<ITool>().AsTransient(),
        ["typed builder, factory"] = container =>
            container.CreateService<Tool>().SetImplementationFactory(_ => new Tool()).BindTo<ITool>().AsSingleton(),
        ["typed builder, instance"] = container => container.CreateService(new Tool()).BindTo<ITool>().AsScoped(),
        ["locator, scoped"] = _ => Services.CreateServiceScoped<ITool, Tool>(),
        ["locator, instance"] = _ => Services.CreateServiceSingleton<ITool, Tool>((ITool)new Tool()),
    };

    [Theory]
    [InlineData("factory, transient", 4)]
    [InlineData("factory, scoped", 2)]
    [InlineData("instance", 1)]
    [InlineData("builder, type", 4)]
    [InlineData("builder, factory", 2)]
    [InlineData("builder, instance", 1)]
    [InlineData("typed builder, factory", 1)]
    [InlineData("typed builder, instance", 1)]
    [InlineData("locator, scoped", 2)]
    [InlineData("locator, instance", 1)]
    public void TwoRequestsInEachOfTwoScopesGiveAsManyInstancesAsTheLifetimeSays(string form, int instances)
    {
        forms[form](Services.Container);
        using var first = Services.Container.CreateScope();
        using var second = Services.Container.CreateScope();
        IServiceScope[] requests = [first, first, second, second];
        Assert.Equal(instances, requests.Select(scope => Assert.Single(scope.GetRequiredServices<ITool>())).Distinct().Count());
    }

    [Fact]
    public void RefusalsNameTheirCause()
    {
        var container = Services.Container;
        Services.CreateServiceSingleton<ITool, Tool>((ITool)new Dependent(new Tool()));
        Assert.Contains("no service of type", Refusal(() => container.GetRequiredServices(typeof(ITool))));

        container.AddSingletonService<Dependent, ITool>();
        Assert.StartsWith("No constructor for type", Refusal(() => container.GetService<ITool>()));
        Assert.StartsWith("Unable to make an exclusive binding",
            Refusal(() => container.AddSingletonService<Tool, ITool>(ServiceBindingOptions.Exclusive)));
        container.AddSingletonService<Stream, Stream>();
        Assert.Contains($"constructor for type '{TypeNameHelper.GetTypeDisplayName<Stream>()}' could not be located",
            Refusal(() => container.GetService<Stream>()));

        static string Refusal(Action action) => Assert.Throws<InvalidOperationException>(action).Message;
    }

    [Fact]
    public void ConstructorsGetCollectionsAndOptionallyNull()
    {
        using var container = new ServiceContainer(new() { AllowToInjectDefaults = true });
        container.AddSingletonService<Dependent, ITool>();
        container.AddSingletonService<Hammer, ITool>(_ => new SceneObject("Hammer").AddComponent<Hammer>());
        container.AddSingletonService<Toolbox, Toolbox>();
        Assert.Collection(container.GetRequiredService<Toolbox>().Tools,
            first => Assert.Null(Assert.IsType<Dependent>(first).Tool), second => Assert.IsType<Hammer>(second));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASceneServiceIsACopyOfItsResourceOrTheResourceItself(bool instantiates)
    {
        Assets.Register("Tools/Hammer", root => root.AddComponent<Hammer>());
        Services.CreateSceneService<Hammer>().SetPathToResource("Tools/Hammer").SetKeepReferenceToResource(true)
            .SetInstantiateOnDemand(instantiates).BindTo<ITool>().AsTransient();
        ITool[] all = [Assets.Load<Hammer>("Tools/Hammer")!, Services.GetRequiredService<ITool>(), Services.GetRequiredService<ITool>()];
        Assert.Equal(instantiates ? 3 : 1, all.Distinct().Count());
    }

    [Fact]
    public void ASceneInstanceIsRegisteredAsItIsAndAReferenceIsCopied()
    {
        var hammer = new SceneObject("Hammer").AddComponent<Hammer>();
        Services.CreateSceneService<ITool, Hammer>(hammer).AsTransient();
        Services.CreateSceneService<SceneObject>().SetReferenceToResource(hammer.SceneObject).BindTo<SceneObject>().AsSingleton();
        Assert.Same(hammer, Services.GetService<ITool>());
        Assert.NotSame(hammer, Assert.IsType<Hammer>(Services.GetRequiredService<SceneObject>().GetComponent<Hammer>()));
    }

    interface ITool;

    sealed class Tool : ITool;

    sealed class Hammer : Component, ITool;

    sealed record Dependent(Tool? Tool) : ITool;

    sealed record Toolbox(IReadOnlyList<ITool> Tools);
}
