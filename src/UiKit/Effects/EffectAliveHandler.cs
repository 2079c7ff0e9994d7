using Modules.UiKit.FlowKit.Tessel.Pool;

namespace Modules.UiKit.FlowKit.Tessel;

public interface IEffectAliveHandler
{
    /// <summary>Watches an effect until it is back in its pool.</summary>
    void BindComponent(EffectHandler handler);

    void CustomUpdate(float deltaTime);
}

/// <summary>Returns effects to their pool when their particles have died out. It looks every few seconds, not every frame.</summary>
public class EffectAliveHandler : IEffectAliveHandler
{
    const int InitialCapacity = 64;

    readonly IPoolHelper<string, EffectHandler> poolHelper;
    readonly List<EffectHandler> systems = new(InitialCapacity);
    readonly Data data;

    // Cached, so that binding allocates nothing.
    readonly Action<EffectHandler> unbind;
    float checkTime;

    public EffectAliveHandler(IPoolHelper<string, EffectHandler> poolHelper, Data data)
    {
        this.poolHelper = poolHelper;
        this.data = data;
        unbind = Unbind;
    }

    public void BindComponent(EffectHandler handler)
    {
        handler.OnPushed += unbind;
        systems.Add(handler);
    }

    public void CustomUpdate(float deltaTime)
    {
        if (checkTime < data.CheckDelay)
        {
            checkTime += deltaTime;
            return;
        }
        checkTime = 0;
        ReturnFinished();
    }

    /// <summary>Moves the effects of the handler that this one replaces over here; they would never return otherwise.</summary>
    public EffectAliveHandler TakeOver(IEffectAliveHandler? previous)
    {
        if (previous is not EffectAliveHandler replaced) return this;
        foreach (var handler in replaced.systems.ToArray())
        {
            replaced.Unbind(handler);
            BindComponent(handler);
        }
        return this;
    }

    void ReturnFinished()
    {
        for (int i = systems.Count - 1; i >= 0; i--)
        {
            // A listener of one push may have returned further effects.
            if (i >= systems.Count) continue;
            var handler = systems[i];
            if (handler.IsDestroyed) systems.RemoveAt(i);
            else if (!handler.IsAlive)
            {
                poolHelper.PushObject(handler);
                Unbind(handler);
            }
        }
    }

    void Unbind(EffectHandler handler)
    {
        handler.OnPushed -= unbind;
        systems.Remove(handler);
    }

    /// <param name="CheckDelay">Seconds between two checks.</param>
    public sealed record Data(float CheckDelay);
}
