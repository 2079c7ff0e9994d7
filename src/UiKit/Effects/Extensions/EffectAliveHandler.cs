using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Pool;

namespace Modules.UiKit.Extensions;

/// <summary>The effects' alive handler, under the name by which extensions of the kit know it.</summary>
public class EffectAliveHandler(IPoolHelper<string, EffectHandler> poolHelper, EffectAliveHandler.Data data)
    : FlowKit.Tessel.EffectAliveHandler(poolHelper, data);
