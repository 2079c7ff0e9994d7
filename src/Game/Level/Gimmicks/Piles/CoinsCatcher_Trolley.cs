using Engine;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>A catcher that reports each item once, and may show a heap that grows with the catch.</summary>
public sealed class CoinsCatcher_Trolley : CoinsCatcher
{
    const float HeapScalePerItem = .05f, MinHeapScale = .01f;

    /// <summary>The items caught by all trolleys together.</summary>
    static readonly PerWorld<int> accumulatedItems = new(() => 0);

    /// <summary>An inactive effect; a copy plays in its place for each catch. May be null.</summary>
    [Authored] public SceneObject? FallingFX;

    /// <summary>The heap in the trolley. May be null.</summary>
    [Authored] public Transform? GoldenPileTransform;

    public override void Init(Action<GoldenPileItem> onCatchPileItem)
    {
        base.Init(onCatchPileItem);
        accumulatedItems.Value = 0;
    }

    protected override void OnCreated()
    {
        accumulatedItems.Value = 0;
        GoldenPileTransform?.SceneObject.SetActive(false);
    }

    protected override void Catch(GoldenPileItem item)
    {
        if (item.AlreadyCatched) return;
        item.SetAlreadyCatched();
        OnCatchPileItem?.Invoke(item);
        if (FallingFX != null) ConstructionUtils.PlayEffect(Instantiate(FallingFX, FallingFX.Transform.Parent));
        if (GoldenPileTransform == null) return;
        int count = ++accumulatedItems.Value;
        GoldenPileTransform.LocalScale = new(MathF.Min(count * HeapScalePerItem + MinHeapScale, 1));
        GoldenPileTransform.SceneObject.SetActive(true);
    }
}
