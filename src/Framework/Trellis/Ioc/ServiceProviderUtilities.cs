namespace Modules.Trellis.Ioc;

/// <summary>The container's exceptions with their messages, and the test for collection requests.</summary>
static class ServiceProviderUtilities
{
    /// <summary>
    /// Whether the type is a sequence, read-only collection or read-only list, which requests all services of its element type.
    /// </summary>
    public static bool IsServiceCollectionType(Type type)
    {
        if (!type.IsConstructedGenericType) return false;
        var definition = type.GetGenericTypeDefinition();
        return definition == typeof(IEnumerable<>) || definition == typeof(IReadOnlyCollection<>) || definition == typeof(IReadOnlyList<>);
    }

    public static Exception AlreadyRegisteredError(Type service) => new InvalidOperationException(
        $"Unable to add a new service of type '{Name(service)}'. The service container already contains a service with the same type.");

    public static Exception AlreadyExclusiveError(Type service, Type abstraction) => new InvalidOperationException(
        $"Unable to make a binding between a service of type '{Name(service)}' and a service abstraction of type '{Name(abstraction)}' "
        + "because the abstraction is already reserved by another service and marked as exclusive.");

    public static Exception CannotBeExclusiveError(Type service, Type abstraction) => new InvalidOperationException(
        $"Unable to make an exclusive binding between a service of type '{Name(service)}' and a service abstraction of type "
        + $"'{Name(abstraction)}' because the abstraction is already reserved by other services.");

    public static Exception NoServiceError(Type abstraction) =>
        new InvalidOperationException($"There is no service of type '{Name(abstraction)}'.");

    public static Exception NoDependencyError(Type service, Type client) => new InvalidOperationException(
        $"Unable to resolve service for type '{service.FullName}' that required to activate another service of type '{client.FullName}'.");

    public static Exception NotResolvableByError(Type service, Type abstraction) => new InvalidCastException(
        $"A service of type '{Name(service)}' cannot be resolved by type '{Name(abstraction)}'. "
        + $"Ensure the service of type '{Name(service)}' inherits all required abstractions.");

    public static Exception NotAssignableError(Type service, Type implementation) => new InvalidCastException(
        $"A service type '{Name(service)}' is not assignable from service implementation type '{Name(implementation)}'.");

    public static Exception NoConstructorError(Type service) => new InvalidOperationException(
        $"A suitable constructor for type '{Name(service)}' could not be located. "
        + "Ensure the type is concrete and services are registered for all parameters of a public constructor.");

    public static Exception NoUsableConstructorError(Type service) => new InvalidOperationException(
        $"No constructor for type '{Name(service)}' can be instantiated using services from the service container and default values.");

    public static Exception AmbiguousConstructorsError(Type service, object first, object second) => new InvalidOperationException(
        string.Join(Environment.NewLine,
            $"Unable to activate type '{Name(service)}'. The following constructors are ambiguous:", first, second));

    public static Exception CircularError(Type service, IEnumerable<Type> path) => new InvalidOperationException(
        string.Join(Environment.NewLine,
        [
            $"A circular dependency was detected for the service of type '{Name(service)}'.",
            .. path.Select(type => $"{Name(type)} ->"), Name(service),
        ]));

    static string Name(Type type) => TypeNameHelper.GetTypeDisplayName(type);
}
