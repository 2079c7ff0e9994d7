using Engine.Animation;

namespace Engine;

/// <summary>
/// Calls a method without parameters by its name, on every created component that has one, active or not. The engine's own components
/// get no messages. An exception is logged and stops no other receiver.
/// </summary>
public static class Messages
{
    // The hooks that a pool may send again when it recycles an object.
    public const string Created = nameof(Component.OnCreated);
    public const string Started = nameof(Component.OnStarted);
    public const string Destroyed = nameof(Component.OnDestroyed);

    /// <summary>To the components of this object.</summary>
    public static void SendMessage(this SceneObject target, string method) => Deliver([.. target.Components], method);

    /// <summary>To the components of this object and of all below it, parents first.</summary>
    public static void BroadcastMessage(this SceneObject target, string method) =>
        Deliver(target.GetComponentsInChildren<Component>(includeInactive: true), method);

    static void Deliver(List<Component> receivers, string method)
    {
        foreach (var receiver in receivers)
        {
            if (!receiver.IsCreated || receiver.IsDestroyed || receiver.GetType().Assembly == typeof(Messages).Assembly) continue;
            try
            {
                MethodCalls.Call(receiver, method, null);
            }
            catch (Exception error)
            {
                Log.Exception(error, receiver);
            }
        }
    }
}
