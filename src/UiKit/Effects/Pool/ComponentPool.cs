using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>A pool of components. Idle ones are inactive under the anchor; popped ones are active at the scene's root.</summary>
public class ComponentPool(Component originalPrefab, PoolData poolData) : Pool<Component>(originalPrefab, poolData), IPool<Component>
{
    public virtual bool CanHandle(Component? component)
    {
        if (component != null) return CanHandlePush(component) || CanHandlePop(component) || InPool(component);
        PoolManager.Log("Prefab is NULL.");
        return false;
    }

    public virtual void Push(Component? component)
    {
        if (component == null) PoolManager.Log("Cannot push component. It is NULL.");
        else PushObject(component);
    }

    public virtual Component? Pop() => PopObject();

    /// <summary>Destroys the idle instance that was pushed last, if there is one.</summary>
    public void RemoveFirst()
    {
        if (inPool.TryPop(out var idle) && idle != null) EngineObject.Destroy(idle.SceneObject);
    }

    protected override Component CreateObject() => EngineObject.Instantiate(originalPrefab);

    protected override void HandlePushedObject(Component obj)
    {
        obj.Transform.SetParent(Data.RootTransform);
        obj.Transform.LocalPosition = Vector3.Zero;
        (obj as IPoolCallback)?.OnPush();
        obj.SceneObject.SetActive(false);
    }

    protected override void HandlePoppedObject(Component obj)
    {
        obj.Transform.SetParent(null);
        (obj as IPoolCallback)?.OnPop();
        obj.SceneObject.SetActive(true);
    }
}
