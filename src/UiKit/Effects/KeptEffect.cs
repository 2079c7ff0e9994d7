using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A reference to a pooled effect that becomes null when the effect returns to its pool, where others may get it.</summary>
[Authored]
public sealed class KeptEffect
{
    EffectHandler? handler;

    /// <summary>Null also once the effect was destroyed.</summary>
    public EffectHandler? Handler
    {
        get => handler == null ? null : handler;
        set
        {
            handler?.OnPushed -= Drop;
            handler = value;
            handler?.OnPushed += Drop;
        }
    }

    void Drop(EffectHandler pushed) => Handler = null;
}
