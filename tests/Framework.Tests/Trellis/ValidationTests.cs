/*
 * Checks service registration, reflection helpers, assertion messages and the composite disposable
 * of Modules.Trellis. The registration test feeds broken Descriptor records to ServiceEntity and
 * compares messages, then takes a valid one further into a collection. The reflection tests reach
 * the private members of Counter by name, and the disposal test records calls through Disposable
 * in a list. The tests share nothing but the read-only asStream binding.
 */
using System.Reflection;
using Modules.Trellis;
using Modules.Trellis.Ioc;
using Modules.Trellis.Reflection;

namespace Framework.Tests.Trellis;

public sealed class ValidationTests
{
    static readonly ServiceBinding[] asStream = [new(typeof(Stream))];

    /// <summary>
    /// Each descriptor breaks one rule, and the fragment beside it tells which check answered. For
    /// example, Stream with no instance or factory fails because it is abstract, while the same
    /// type passes that check once Stream.Null is supplied.
    /// </summary>
    [Fact]
    public void ValidationNamesTheFirstProblemOfARegistration()
    {
        (Descriptor Descriptor, string Message)[] cases =
        [
            (new(null, asStream), "ImplementationType"),
            (new(typeof(MemoryStream), []), "Bindings is null or empty."),
            (new(typeof(MemoryStream), asStream, "text"), "is not assignable from service implementation type 'string'."),
            (new(typeof(Stream), asStream, Stream.Null, _ => null), "Ambiguous between"),
            (new(typeof(Stream), asStream, Stream.Null, Lifetime: ServiceLifetime.Scoped), "can only be a singleton."),
            (new(typeof(Stream), asStream), "Cannot instantiate implementation type 'System.IO.Stream'."),
            (new(typeof(Random), asStream), "'System.Random' cannot be resolved by type 'System.IO.Stream'."),
        ];
        // The entity is built before the assertion starts, so its constructor must accept a broken
        // descriptor and leave the complaint to Validate.
        foreach (var (descriptor, message) in cases)
            Assert.Contains(message, Assert.ThrowsAny<Exception>(new ServiceEntity(descriptor).Validate).Message);
        var valid = new ServiceEntity(new Descriptor(typeof(MemoryStream), asStream));
        valid.Validate();
        Assert.Same(valid, default(ServiceEntityCollection).CheckAndAdd(valid, typeof(Stream)).Last);
        // MemoryStream does implement IDisposable, but the entity is bound to Stream alone, and
        // the binding decides.
        Assert.Throws<InvalidCastException>(() => valid.GetServiceAbstraction(typeof(IDisposable)));
    }

    [Fact]
    public void ReflectionGivesDefaultsForWhatIsMissing()
    {
        Assert.Null(ReflectionHelper.GetPropertyValue<string>(null, null, "Any"));
        Assert.Equal(0, ReflectionHelper.GetFieldValue<int>(typeof(string), "text", "missing"));
        // A missing member gives the default, but one that exists with another type throws: Length
        // is an int and is asked for as a string.
        Assert.Throws<InvalidCastException>(() => ReflectionHelper.GetPropertyValue<string>(typeof(string), "text", "Length"));
    }

    [Fact]
    public void AFailedAssertionNamesBothValuesAndBeginsAtItsCaller()
    {
        // AreEquals takes the actual value first and the expected one second, the reverse of
        // xUnit's Equal, so 3 and 4 read as expected 4 but was 3.
        var error = Assert.Throws<Modules.Trellis.Assertions.AssertionException>(() => Modules.Trellis.Assertions.Assert.AreEquals(3, 4));
        Assert.Equal("Assertion exception.\nExpected: '4'\nBut was: '3'", error.Message);
        Assert.DoesNotContain("AreEquals", error.StackTrace);
        Assert.Equal(error.Message, Assert.Throws<Assertions.AssertionException>(() => Assertions.Assert.AreEquals(3, 4)).Message);
    }

    [Fact]
    public void ReflectionWritesAndBindsPrivateMembers()
    {
        var counter = new Counter();
        var type = typeof(Counter);
        ReflectionHelper.SetFieldValue(type, counter, "count", 2);
        // Writing to a property that does not exist is ignored without an exception.
        ReflectionHelper.SetPropertyValue(type, counter, "Missing", 9);
        var get = ReflectionHelper.CreateDelegateToPropertyGet<Func<int>>(type, counter, "Count", throwOnBindFailure: true)!;
        Assert.Equal(2, get());
        // Both delegates are bound to this counter, so the getter created earlier sees the 5
        // written here.
        ReflectionHelper.CreateDelegateToPropertySet<Action<int>>(type, counter, "Count", throwOnBindFailure: true)!(5);
        Assert.Equal(5, get());

        const BindingFlags flags = BindingFlags.NonPublic | BindingFlags.Static;
        Assert.Equal(1, ReflectionHelper.CreateDelegateToMethod(type, "Subtract", flags)([3, 2]));
        // Subtract takes two ints and returns one, so it cannot bind to Action; with
        // throwOnBindFailure off, that gives null.
        Assert.Null(ReflectionHelper.CreateDelegateToMethod<Action>(type, "Subtract", flags, throwOnBindFailure: false, null));
    }

    [Fact]
    public void ACompositeDisposesItsItemsOnceAndInOrder()
    {
        var disposed = new List<string>();
        var removed = new Disposable(() => disposed.Add("removed"));
        // The initializer calls Add(null), which is accepted but leaves no item: the count below
        // is 2, for first and last.
        var composite = new CompositeDisposable([new Disposable(() => disposed.Add("first")), removed]) { null };
        composite.Add(new Disposable(() => disposed.Add("last")));
        // Remove takes the item out without disposing it, hence no "removed" in the final list.
        Assert.True(composite.Contains(removed) && composite.Remove(removed));
        Assert.Equal(2, composite.ToArray().Length);
        composite.Dispose();
        composite.Dispose();
        Assert.Equal(["first", "last"], disposed);
        Assert.Throws<ObjectDisposedException>(composite.Clear);
    }

    /// <summary>
    /// Has no guard against repeated calls, so a second disposal by the composite would show up in
    /// the list.
    /// </summary>
    sealed class Disposable(Action onDispose) : IDisposable
    {
        public void Dispose() => onDispose();
    }

    sealed class Counter
    {
        int count;

        int Count { get => count; set => count = value; }

        static int Subtract(int a, int b) => a - b;
    }

    sealed record Descriptor(Type? ImplementationType, ServiceBinding[] Bindings, object? ImplementationInstance = null,
        Func<IServiceProvider, object?>? ImplementationFactory = null, ServiceLifetime Lifetime = ServiceLifetime.Singleton)
        : IServiceDescriptor;
}
