namespace Modules.Trellis.Ioc;

/// <summary>The container's messages.</summary>
static class Errors
{
    public static Exception AlreadyRegistered(Type service) => new InvalidOperationException(
        $"Unable to add a new service of type '{Name(service)}'. The service container already contains a service with the same type.");

    public static Exception AlreadyExclusive(Type service, Type abstraction) => new InvalidOperationException(
        $"Unable to make a binding between a service of type '{Name(service)}' and a service abstraction of type '{Name(abstraction)}' "
        + "because the abstraction is already reserved by another service and marked as exclusive.");

    public static Exception CannotBeExclusive(Type service, Type abstraction) => new InvalidOperationException(
        $"Unable to make an exclusive binding between a service of type '{Name(service)}' and a service abstraction of type "
        + $"'{Name(abstraction)}' because the abstraction is already reserved by other services.");

    public static Exception NoService(Type abstraction) =>
        new InvalidOperationException($"There is no service of type '{Name(abstraction)}'.");

    public static Exception NoDependency(Type service, Type client) => new InvalidOperationException(
        $"Unable to resolve service for type '{service.FullName}' that required to activate another service of type '{client.FullName}'.");

    public static Exception NotResolvableBy(Type service, Type abstraction) => new InvalidCastException(
        $"A service of type '{Name(service)}' cannot be resolved by type '{Name(abstraction)}'. "
        + $"Ensure the service of type '{Name(service)}' inherits all required abstractions.");

    public static Exception NotAssignable(Type service, Type implementation) => new InvalidCastException(
        $"A service type '{Name(service)}' is not assignable from service implementation type '{Name(implementation)}'.");

    public static Exception NoConstructor(Type service) => new InvalidOperationException(
        $"A suitable constructor for type '{Name(service)}' could not be located. "
        + "Ensure the type is concrete and services are registered for all parameters of a public constructor.");

    public static Exception NoUsableConstructor(Type service) => new InvalidOperationException(
        $"No constructor for type '{Name(service)}' can be instantiated using services from the service container and default values.");

    public static Exception AmbiguousConstructors(Type service, object first, object second) => new InvalidOperationException(string.Join(
        Environment.NewLine, $"Unable to activate type '{Name(service)}'. The following constructors are ambiguous:", first, second));

    public static Exception Circular(Type service, IEnumerable<Type> path) => new InvalidOperationException(string.Join(Environment.NewLine,
    [
        $"A circular dependency was detected for the service of type '{Name(service)}'.",
        .. path.Select(type => $"{Name(type)} ->"), Name(service),
    ]));

    static string Name(Type type) => TypeNameHelper.GetTypeDisplayName(type);
}
