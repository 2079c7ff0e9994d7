/*
 * Ends what Initialize began; RealtimeTimer kills its tick and drops its callback here.
 */
namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IDeinitializable
{
    void Deinitialize();
}
