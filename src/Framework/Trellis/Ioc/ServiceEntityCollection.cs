/*
 * Stores the services found under one abstraction and enforces exclusive bindings. CheckAndAdd
 * applies the rules and then calls Add; Add and Remove return a new collection, which the caller
 * must store. The default value is a valid empty collection, so a failed dictionary lookup can be
 * used directly.
 */
using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

/// <summary>
/// The entities bound to one abstraction, in registration order. It is immutable, so readers need no lock. The usual single entity takes no
/// array.
/// </summary>
readonly struct ServiceEntityCollection
{
    /// <summary>
    /// At most one of these two is set: neither when empty, the first for one entity, the array for
    /// two or more.
    /// </summary>
    readonly ServiceEntity? serviceEntity;
    readonly ServiceEntity[]? serviceEntities;
    readonly ServiceBindingOptions serviceBindingOptions;

    ServiceEntityCollection(ServiceEntity[] entities, ServiceBindingOptions options)
    {
        serviceEntity = entities.Length == 1 ? entities[0] : null;
        serviceEntities = entities.Length > 1 ? entities : null;
        serviceBindingOptions = options;
    }

    public bool Empty => serviceEntity == null && serviceEntities == null;

    public int Count => serviceEntities?.Length ?? (serviceEntity == null ? 0 : 1);

    /// <summary>
    /// Must not be used on an empty collection, where both fields are null.
    /// </summary>
    public ServiceEntity Last => serviceEntity ?? serviceEntities![^1];

    public ServiceEntity this[int index] => serviceEntities?[index]
        ?? (index == 0 && serviceEntity != null ? serviceEntity : throw new ArgumentOutOfRangeException(nameof(index)));

    /// <summary>Adds the entity under its own binding to that abstraction.</summary>
    public ServiceEntityCollection CheckAndAdd(ServiceEntity entity, Type abstraction) =>
        CheckAndAdd(entity, entity.GetServiceAbstraction(abstraction));

    public ServiceEntityCollection CheckAndAdd(ServiceEntity entity, ServiceBinding binding)
    {
        // Exclusiveness works both ways: an exclusive holder refuses newcomers, and an exclusive
        // newcomer needs an empty collection.
        if ((serviceBindingOptions & ServiceBindingOptions.Exclusive) != 0)
            throw AlreadyExclusiveError(entity.ImplementationType!, binding.Type);
        if (binding.IsExclusive && !Empty) throw CannotBeExclusiveError(entity.ImplementationType!, binding.Type);
        return Add(entity, binding.Options);
    }

    /// <summary>
    /// Does no checks, and the new options replace the old ones. After CheckAndAdd nothing is lost
    /// by this, because a collection marked exclusive was already refused.
    /// </summary>
    public ServiceEntityCollection Add(ServiceEntity entity, ServiceBindingOptions options) => new([.. All(), entity], options);

    public ServiceEntityCollection Remove(ServiceEntity entity)
    {
        ServiceEntity[] remaining = [.. All().Where(other => other != entity)];
        // Returning default also drops the exclusive mark, so the abstraction is free for another
        // service once its holder is removed.
        return remaining.Length == 0 ? default : new(remaining, serviceBindingOptions);
    }

    IEnumerable<ServiceEntity> All() => serviceEntities ?? (serviceEntity == null ? [] : [serviceEntity]);
}
