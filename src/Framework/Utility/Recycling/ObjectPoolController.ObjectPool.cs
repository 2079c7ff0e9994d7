/*
 * Keeps the parked and the used copies of a template in one list, told apart by a flag on each
 * copy. ObjectPoolController asks here first and makes an unpooled copy when it gets null. Parking
 * sends the farewell messages, deactivates the copy and puts it below the holder; reuse takes it
 * out, activates it and sends the greeting messages. A copy that is really destroyed removes
 * itself from the list.
 */
using Engine;

namespace Modules.General.HelperClasses;

public static partial class ObjectPoolController
{
    /// <summary>The copies of one template, in use or parked below an inactive holder.</summary>
    public sealed class ObjectPool
    {
        readonly List<PoolableObject> objects = [];
        readonly PoolableObject template;
        Transform? holder;

        internal ObjectPool(PoolableObject template) => this.template = template;

        /// <summary>
        /// Created when first needed, and again if the last one has been destroyed, as by a scene
        /// load.
        /// </summary>
        Transform Holder => holder == null ? holder = CreateHolder() : holder;

        /// <summary>A parked or new copy, by default in the template's pose. Null if the pool is full and all are in use.</summary>
        public SceneObject? GetPooledInstance(Vector3? position = null, Quaternion? rotation = null)
        {
            position ??= template.Transform.Position;
            rotation ??= template.Transform.Rotation;
            // A copy that was never active ends without its destruction hook.
            objects.RemoveAll(static candidate => candidate == null);
            if (objects.Find(static candidate => candidate.IsAvailableForPooling) is not { } parked)
                return objects.Count >= template.maxPoolSize ? null : Create(position.Value, rotation.Value).SceneObject;
            parked.Transform.SetPose(position.Value, rotation.Value);
            // Beyond pose and scale nothing is reset here: other changes by the last user stay
            // unless the components' hooks undo them.
            parked.Transform.LocalScale = template.Transform.LocalScale;
            // PoolableReference compares this count with the one it stored, so a reference from an
            // earlier use turns null.
            parked.UsageCount++;
            Reuse(parked);
            return parked.SceneObject;
        }

        internal void Preload()
        {
            // Copies in use count too: with a preloadCount of 5 and 3 copies in the list, it makes
            // 2.
            for (int missing = template.preloadCount - objects.Count; missing > 0; missing--)
            {
                var created = Create(template.Transform.Position, template.Transform.Rotation);
                created.WasPreloaded = true;
                Park(created);
            }
        }

        /// <summary>Does nothing for a parked object: its components' hooks may well ask for it again.</summary>
        internal void Park(PoolableObject poolable)
        {
            if (poolable.IsAvailableForPooling) return;
            poolable.IsAvailableForPooling = true;
            // Must be set before the messages go out: PoolableObject.OnDestroyed then keeps the
            // copy in the list and clears the flag, so that a later real destruction does remove
            // it.
            poolable.IsBeingRecycled = poolable.resendLifecycleHooks;
            poolable.Transform.SetParent(null);
            SendParkingMessages(poolable.SceneObject, poolable);
            poolable.SceneObject.SetActive(false);
            poolable.Transform.SetParent(Holder);
        }

        internal int SetAllAvailable()
        {
            // A separate list, since hooks run by Park may change the pool's own list during the
            // loop.
            var inUse = objects.FindAll(static poolable => poolable != null && !poolable.IsAvailableForPooling);
            inUse.ForEach(Park);
            return inUse.Count;
        }

        internal PoolableObject[] GetAllObjects(bool includeInactive) =>
            [.. objects.Where(poolable => poolable != null && (includeInactive || poolable.SceneObject.IsActive))];

        internal void Remove(PoolableObject poolable) => objects.Remove(poolable);

        PoolableObject Create(Vector3 position, Quaternion rotation)
        {
            var created = EngineObject.Instantiate(template.SceneObject, position, rotation).GetComponent<PoolableObject>()!;
            created.MyPool = this;
            created.CreatedWithPoolController = true;
            created.SerialNumber = ++state.Value.LastSerialNumber;
            created.UsageCount++;
            if (created.doNotDestroyOnLoad) created.SceneObject.KeepAcrossScenes();
            objects.Add(created);
            created.SceneObject.BroadcastMessage("OnPoolableInstanceAwake");
            return created;
        }

        static void Reuse(PoolableObject poolable)
        {
            var instance = poolable.SceneObject;
            // Cleared before any hook runs, so that a hook asking for another copy isn't given
            // this one.
            poolable.IsAvailableForPooling = false;
            instance.Transform.SetParent(null);
            if (poolable.doNotDestroyOnLoad) instance.KeepAcrossScenes();
            instance.SetActive(true);
            if (poolable.resendLifecycleHooks)
            {
                instance.BroadcastMessage(Messages.Created);
                // A copy parked before its first start, as a preloaded one may be, still has that
                // hook to come from the engine. Sending it here too would run it twice.
                if (instance.IsActive && poolable.WasStartedByEngine) instance.BroadcastMessage(Messages.Started);
            }
            if (poolable.sendPoolableActivateDeactivateMessages) instance.BroadcastMessage("OnPoolableObjectActivated");
        }

        /// <summary>Children first. One that belongs to a pool itself goes back there.</summary>
        static void SendParkingMessages(SceneObject target, PoolableObject parked)
        {
            // Loops over an array because Park detaches a pooled child from this parent.
            foreach (var child in target.Transform.Children.ToArray())
            {
                if (child.GetComponent<PoolableObject>() is { MyPool: { } pool } pooledChild) pool.Park(pooledChild);
                else SendParkingMessages(child.SceneObject, parked);
            }
            if (parked.resendLifecycleHooks) target.SendMessage(Messages.Destroyed);
            if (parked.sendPoolableActivateDeactivateMessages) target.SendMessage("OnPoolableObjectDeactivated");
        }

        Transform CreateHolder()
        {
            var created = new SceneObject($"POOL:{template.Name}");
            created.SetActive(false);
            if (template.doNotDestroyOnLoad) created.KeepAcrossScenes();
            return created.Transform;
        }
    }
}
