/*
 * Plays a random cheer through the animator found on or below this object. Enabling the character
 * starts one, and so do preview and unlock events whose item id matches the group above. Both
 * paths end in the same random pick, which reads and updates one last-played trigger shared by the
 * characters of a world.
 */
using Engine;
using Engine.Animation;

namespace Modules.UiKit.Builder;

/// <summary>A character who cheers on appearing, and whenever the item of the plot above is previewed or unlocked.</summary>
public class BuilderCharacterAnimations : BuilderComponent, ICheckedInTemplate
{
    static readonly string[] PositiveTriggers = ["Best_00", "Best_01", "Best_02"];
    static readonly int[] PositiveReactions = Array.ConvertAll(PositiveTriggers, Animator.IdOf);

    /// <summary>The trigger that any character played last, so that neighbours never cheer alike.</summary>
    static readonly PerWorld<int> latestPositive = new(() => -1);

    Animator characterAnimator = null!;

    public void PlayRandomPositive()
    {
        // The last trigger is left out before picking: after Best_01, only Best_00 and Best_02
        // remain.
        latestPositive.Value = GameRandom.Pick(Array.FindAll(PositiveReactions, trigger => trigger != latestPositive.Value));
        characterAnimator.SetTrigger(latestPositive.Value);
    }

    /// <summary>
    /// Without a group above, the left side is null, so no actual id matches and events start no
    /// cheer.
    /// </summary>
    public bool DoesParentItemGroupMatch(string itemId) => GetComponentInParent<ItemGroup>()?.ItemId == itemId;

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        // A template without an animator counts as having no triggers, so all three names are
        // reported.
        foreach (string trigger in PositiveTriggers.Except(GetComponentInChildren<Animator>(includeInactive: true)?.Triggers ?? []))
            report(nameof(characterAnimator), $"It has no trigger \"{trigger}\".");
    }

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
