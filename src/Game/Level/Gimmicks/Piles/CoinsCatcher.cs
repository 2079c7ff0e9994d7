using Engine;
using Engine.Physics;

namespace Gameplay;

/// <summary>Base of the components that notice falling items. The collider on the same object may be solid or a trigger.</summary>
public abstract class CoinsCatcher : Component, IContactListener, ITriggerListener
{
    protected Action<GoldenPileItem>? OnCatchPileItem { get; private set; }

    /// <summary>Sets the callback, in place of an earlier one.</summary>
    public virtual void Init(Action<GoldenPileItem> onCatchPileItem) => OnCatchPileItem = onCatchPileItem;

    protected abstract void Catch(GoldenPileItem item);

    void IContactListener.OnContact(Contact contact) => OnTouched(contact.Other);

    void ITriggerListener.OnTriggerEnter(Collider own, Collider other) => OnTouched(other);

    void OnTouched(Collider other)
    {
        if (other.GetComponentInParent<GoldenPileItem>() is { } item) Catch(item);
    }
}
