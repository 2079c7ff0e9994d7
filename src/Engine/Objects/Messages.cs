using Engine.Animation;

namespace Engine;

/// <summary>
/// Messages by reflection: calls a parameterless method by name on every created component that has it, active or not. The
/// engine's own components receive no messages. An exception is logged and doesn't stop the other receivers.
/// </summary>
public static class Messages
{
    // The hooks that a pool may send again when it recycles an object.
    public const string Created = nameof(Component.OnCreated);
    public const string Started = nameof(Component.OnStarted);
    public const string Destroyed = nameof(Component.OnDestroyed);

    /// <summary>Sends a message to the components of this object.</summary>
    public static void SendMessage(this SceneObject target, string method) => Deliver([.. target.Components], method);

    /// <summary>Sends a message to the components of this object and its descendants, parents first.</summary>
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
