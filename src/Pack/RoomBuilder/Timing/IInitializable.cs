/*
 * Lets an owner choose when work begins, such as RealtimeTimer's tick.
 */
namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IInitializable
{
    void Initialize();
}
