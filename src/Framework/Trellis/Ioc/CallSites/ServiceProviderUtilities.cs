namespace Modules.Trellis.Ioc;

static class ServiceProviderUtilities
{
    /// <summary>Whether a type asks for all services of another type.</summary>
    public static bool IsServiceCollectionType(Type type)
    {
        if (!type.IsConstructedGenericType) return false;
        var shape = type.GetGenericTypeDefinition();
        return shape == typeof(IEnumerable<>) || shape == typeof(IReadOnlyCollection<>) || shape == typeof(IReadOnlyList<>);
    }
}
