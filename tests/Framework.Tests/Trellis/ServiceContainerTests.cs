using Modules.Trellis;
using Modules.Trellis.Ioc;

namespace Framework.Tests.Trellis;

public class ServiceContainerTests
{
    readonly ServiceContainer container = new();

    [Fact]
    public void TheLatestServiceOfAnInterfaceWinsAndItsRemovalRestoresTheOneBefore()
    {
        container.AddSingletonService<First, INamed>();
        container.AddSingletonService<Second, INamed>();

        Assert.IsType<Second>(container.GetService<INamed>());
        Assert.Equal([typeof(First), typeof(Second)], container.GetServices<INamed>()!.Select(service => service.GetType()));
        Assert.False(container.RemoveService(new ServiceDescriptor(ServiceLifetime.Transient, typeof(Second), [new(typeof(INamed))])));
        Assert.True(container.RemoveService(new ServiceDescriptor(ServiceLifetime.Singleton, typeof(Second), [new(typeof(INamed))])));
        Assert.IsType<First>(container.GetService<INamed>());
    }

    [Fact]
    public void AMissingServiceIsNullOrAnError()
    {
        Assert.Equal(3, container.Count);
        Assert.Null(container.GetService<INamed>());
        Assert.Null(container.GetServices<INamed>());
        var error = Assert.Throws<InvalidOperationException>(() => container.GetRequiredService<INamed>());
        Assert.Equal($"There is no service of type '{typeof(INamed).FullName}'.", error.Message);
    }

    [Fact]
    public void ARefusedRegistrationLeavesNoTrace()
    {
        container.AddSingletonService<First, IOther>(ServiceBindingOptions.Exclusive);
        int count = container.Count;

        Assert.Throws<InvalidOperationException>(() => container.AddService(
            new ServiceDescriptor(ServiceLifetime.Singleton, typeof(Second), [new(typeof(INamed)), new(typeof(IOther))])));
        Assert.Throws<InvalidOperationException>(() => container.AddSingletonService<First, INamed>());

        Assert.Null(container.GetService<INamed>());
        Assert.Equal(count, container.Count);
    }

    [Fact]
    public void LifetimesDecideWhoSharesAnInstance()
    {
        container.AddSingletonService<First, INamed>();
        container.AddScopedService<Second, IOther>();
        container.AddTransientService<Dependent, Dependent>();
        using var scope = container.CreateScope();
        using var another = container.CreateScope();

        Assert.Same(scope.GetService<INamed>(), another.GetService<INamed>());
        Assert.Same(scope.GetService<IOther>(), scope.GetService<IOther>());
        Assert.NotSame(scope.GetService<IOther>(), another.GetService<IOther>());
        Assert.NotSame(scope.GetService<Dependent>(), scope.GetService<Dependent>());
        Assert.Same(scope.GetService<IOther>(), scope.GetService<Dependent>()!.Other);
    }

    [Fact]
    public void DisposesCreatedInstancesInReverseOrderButNoRegisteredOnes()
    {
        var ended = new List<string>();
        container.AddSingletonService<Thing, Thing>(_ => new Thing("made first", ended));
        container.AddSingletonService<OtherThing, OtherThing>(_ => new OtherThing("made second", ended));
        container.AddService(new ServiceDescriptor(new GivenThing("given", ended), [new(typeof(GivenThing))]));
        container.GetService<Thing>();
        container.GetService<OtherThing>();
        container.GetService<GivenThing>();

        container.Dispose();

        Assert.Equal(["made second", "made first"], ended);
        Assert.Throws<ObjectDisposedException>(() => container.GetService<Thing>());
    }

    [Fact]
    public void AServiceThatFailsToEndDoesNotKeepTheOthers()
    {
        var ended = new List<string>();
        container.AddSingletonService<Thing, Thing>(_ => new Thing("first", ended));
        container.AddSingletonService<Stubborn, Stubborn>();
        container.GetService<Thing>();
        container.GetService<Stubborn>();

        Assert.IsType<TimeoutException>(Assert.Throws<AggregateException>(container.Dispose).InnerException);
        Assert.Equal(["first"], ended);
    }

    [Fact]
    public void TakesTheLongestConstructorThatItCanServe()
    {
        container.AddTransientService<TwoConstructors, TwoConstructors>();
        container.AddSingletonService<First, INamed>();
        Assert.Equal("named", container.GetService<TwoConstructors>()!.Used);

        var richer = new ServiceContainer();
        richer.AddTransientService<TwoConstructors, TwoConstructors>();
        richer.AddSingletonService<First, INamed>();
        richer.AddSingletonService<Second, IOther>();
        Assert.Equal("named, other", richer.GetService<TwoConstructors>()!.Used);
    }

    [Fact]
    public void ReportsAmbiguousConstructorsAndCircularDependencies()
    {
        container.AddSingletonService<First, INamed>();
        container.AddSingletonService<Second, IOther>();
        container.AddSingletonService<Ambiguous, Ambiguous>();
        container.AddSingletonService<Hen, Hen>();
        container.AddSingletonService<Egg, Egg>();

        Assert.Contains("constructors are ambiguous",
            Assert.Throws<InvalidOperationException>(() => container.GetService<Ambiguous>()).Message);
        string hen = typeof(Hen).FullName!;
        string egg = typeof(Egg).FullName!;
        Assert.Equal(string.Join(Environment.NewLine, $"A circular dependency was detected for the service of type '{hen}'.", $"{hen} ->",
            $"{egg} ->", hen),
            Assert.Throws<InvalidOperationException>(() => container.GetService<Hen>()).Message);
    }

    [Fact]
    public void AConstructorsExceptionIsNotWrapped()
    {
        container.AddSingletonService<Broken, Broken>();
        Assert.Equal("no good", Assert.Throws<NotSupportedException>(() => container.GetService<Broken>()).Message);
    }

    [Fact]
    public void ManyThreadsGetOneSingleton()
    {
        int made = 0;
        container.AddSingletonService<First, INamed>(_ =>
        {
            Interlocked.Increment(ref made);
            return new First();
        });
        Parallel.For(0, 100, _ => container.GetRequiredService<INamed>());
        Assert.Equal(1, made);
    }

    [Theory]
    [InlineData(typeof(List<List<int>>), "System.Collections.Generic.List<System.Collections.Generic.List<int>>")]
    [InlineData(typeof(Dictionary<string, int[,][]>), "System.Collections.Generic.Dictionary<string, int[,][]>")]
    [InlineData(typeof(Dictionary<,>), "System.Collections.Generic.Dictionary<,>")]
    [InlineData(typeof(Dictionary<string, bool>.KeyCollection), "System.Collections.Generic.Dictionary<string, bool>+KeyCollection")]
    public void TypeNamesReadLikeCode(Type type, string name) => Assert.Equal(name, TypeNameHelper.GetTypeDisplayName(type));

    interface INamed;
    interface IOther;
    sealed class First : INamed, IOther;
    sealed class Second : INamed, IOther;

    sealed class Dependent(IOther other)
    {
        public IOther Other => other;
    }

    sealed class TwoConstructors
    {
        public TwoConstructors(INamed named) => Used = "named";
        public TwoConstructors(INamed named, IOther other) => Used = "named, other";
        public string Used { get; }
    }

    sealed class Ambiguous
    {
        public Ambiguous(INamed named, IServiceProvider provider) { }
        public Ambiguous(INamed named, IOther other) { }
    }

    sealed class Hen(Egg egg)
    {
        public Egg Egg => egg;
    }

    sealed class Egg(Hen hen)
    {
        public Hen Hen => hen;
    }

    sealed class Broken
    {
        public Broken() => throw new NotSupportedException("no good");
    }

    class Thing(string name, List<string> ended) : IDisposable
    {
        public void Dispose() => ended.Add(name);
    }

    sealed class Stubborn : IDisposable
    {
        public void Dispose() => throw new TimeoutException();
    }

    sealed class OtherThing(string name, List<string> ended) : Thing(name, ended);
    sealed class GivenThing(string name, List<string> ended) : Thing(name, ended);
}
