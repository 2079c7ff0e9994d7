using Engine;
using Engine.Animation;

namespace Modules.UiKit.Builder;

/// <summary>A character who cheers on appearing, and whenever the item of the plot above is previewed or unlocked.</summary>
public class BuilderCharacterAnimations : BuilderComponent
{
    static readonly int[] PositiveReactions = [Animator.IdOf("Best_00"), Animator.IdOf("Best_01"), Animator.IdOf("Best_02")];

    /// <summary>The trigger that any character played last, so that neighbours never cheer alike.</summary>
    static readonly PerWorld<int> latestPositive = new(() => -1);

    Animator characterAnimator = null!;

    public void PlayRandomPositive()
    {
        latestPositive.Value = GameRandom.Pick(Array.FindAll(PositiveReactions, trigger => trigger != latestPositive.Value));
        characterAnimator.SetTrigger(latestPositive.Value);
    }

    public bool DoesParentItemGroupMatch(string itemId) => GetComponentInParent<ItemGroup>()?.ItemId == itemId;

    protected override void OnCreated() => characterAnimator = GetComponentInChildren<Animator>()!;

    protected override void OnEnabled()
    {
        PlayRandomPositive();
        Events.ItemVariantPreviewed += BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked += BuilderEvents_OnItemUnlocked;
    }

    protected override void OnDisabled()
    {
        Events.ItemVariantPreviewed -= BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;
    }

    void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info) => CheerFor(info.itemId);

    void BuilderEvents_OnItemUnlocked(BuilderEvents.ItemUnlockInfo info) => CheerFor(info.itemId);

    void CheerFor(string itemId)
    {
        if (DoesParentItemGroupMatch(itemId)) PlayRandomPositive();
    }
}
