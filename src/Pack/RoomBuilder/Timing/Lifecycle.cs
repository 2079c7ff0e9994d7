/*
 * Pairs a start with an end, so that what Initialize sets up can be undone.
 */
namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IInitializable
{
    void Initialize();
}

public interface IDeinitializable
{
    void Deinitialize();
}
