using Modules.Trellis.Ioc;
using Modules.Trellis.Reflection;

namespace Framework.Tests.Trellis;

public sealed class ValidationTests
{
    static readonly ServiceBinding[] asStream = [new(typeof(Stream))];

    [Fact]
    public void ARegistrationTellsWhatIsWrongWithIt()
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
        foreach (var (descriptor, message) in cases)
            Assert.Contains(message, Assert.ThrowsAny<Exception>(new ServiceEntity(descriptor).Validate).Message);
        new ServiceEntity(new Descriptor(typeof(MemoryStream), asStream)).Validate();
    }

    [Fact]
    public void ReflectionGivesDefaultsForWhatIsMissing()
    {
        Assert.Null(ReflectionHelper.GetPropertyValue<string>(null, null, "Any"));
        Assert.Equal(0, ReflectionHelper.GetFieldValue<int>(typeof(string), "text", "missing"));
        Assert.Throws<InvalidCastException>(() => ReflectionHelper.GetPropertyValue<string>(typeof(string), "text", "Length"));
    }

    [Fact]
    public void AFailedAssertionNamesBothValuesAndBeginsAtItsCaller()
    {
        var error = Assert.Throws<Modules.Trellis.Assertions.AssertionException>(() => Modules.Trellis.Assertions.Assert.AreEquals(3, 4));
        Assert.Equal("Assertion exception.\nExpected: '4'\nBut was: '3'", error.Message);
        Assert.DoesNotContain("AreEquals", error.StackTrace);
        Assert.Equal(error.Message, Assert.Throws<Assertions.AssertionException>(() => Assertions.Assert.AreEquals(3, 4)).Message);
    }

    sealed record Descriptor(Type? ImplementationType, ServiceBinding[] Bindings, object? ImplementationInstance = null,
        Func<IServiceProvider, object?>? ImplementationFactory = null, ServiceLifetime Lifetime = ServiceLifetime.Singleton)
        : IServiceDescriptor;
}
