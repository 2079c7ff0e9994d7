/*
 * Ends a level with a chest, opened at once or after a tapping fight. In the fight, PrepareToHit
 * waits for a tap, OnTap plays one hammer blow, and its callback either waits again or opens the
 * chest. Both ways meet in Open, which plays the dance and the rewards. Init must run before
 * StartActions, as it resets the bar and sets the hits.
 */
using Engine;
using Engine.Animation;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Final scene with a chest and a dance. With the chest fight enabled, the player first taps to hammer it open.</summary>
public sealed class ConstructionFinalSceneChest : ConstructionFinalSceneVariant
{
    /// <summary>Scaled seconds until the hammer lands, as in its clip.</summary>
    const float HammerDelay = 2;

    static readonly int HitChestKey = Animator.IdOf("HitChest");

    [Authored] public Animator chestAnimator = null!;
    [Authored] public SceneObject? chestHitVfxPrefab, hammerPrefab;
    [Authored] public ChestHealthProgressBar healthBar = null!;
    [Authored] public IngameChestRewards? rewards;

    /// <summary>The number of dances; the level number picks one.</summary>
    [Authored] public int sceneVariantsCount = 1;

    /// <summary>
    /// Without a fight, Init leaves both hit counts untouched.
    /// </summary>
    int remainingHits, totalHits, rewardedMoney;
    CharController character = null!;
    Action onFinished = null!;

    static bool HasFight => Env.Instance.ABTestData.IsChestSceneFightEnabled && Env.Instance.ABTestData.CountHitsToOpenChest > 0;

    public override void Init()
    {
        healthBar.ResetBar();
        if (!HasFight) return;
        healthBar.SetValue(1);
        totalHits = Env.Instance.ABTestData.CountHitsToOpenChest;
        remainingHits = totalHits;
    }

    public override void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        this.character = character;
        this.rewardedMoney = rewardedMoney;
        // Kept in fields because a fight reaches Open only several taps later.
        this.onFinished = onFinished;
        DespawnTransportAndItems(character);
        if (HasFight)
        {
            PrepareToHit();
            healthBar.ShowProgressBar();
            return;
        }
        // The remainder cycles through the dances by level: with 3 dances, level 7 plays dance 1.
        Open(Env.Instance.Inventory.Level % sceneVariantsCount);
    }

    /// <summary>
    /// Runs before each blow, returning the character to idle and asking for a tap again.
    /// </summary>
    public void PrepareToHit()
    {
        character.DoUpdate(TransportController.State.Idle, null, null, isTransition: true, isMinigame: false);
        GameplayRoom.Current?.UI?.ShowWaitingForTap("TAP TO OPEN", OnTap);
    }

    public void OnTap()
    {
        if (remainingHits == 0) return;
        // Lowered before the blow plays, so HitChest and the callback below both see the count
        // after this hit.
        remainingHits--;
        var hammer = Instantiate(hammerPrefab!, character.Transform.Position, Euler.FromAngles(0, 90, 0));
        hammer.Transform.LocalScale = character.Transform.WorldScale;
        hammer.GetComponent<Animator>()!.SetTrigger(HitChestKey);
        // Dividing by the time scale turns the clip's scaled seconds into real ones: at scale 2
        // the hit comes after 1 second.
        TimerComponent.Create(SceneObject, HammerDelay / Time.Scale, HitChest);
        character.DoFinalScene(CharController.FinalScene.ChestPunch, GoblinSceneVariant.None, () =>
        {
            Destroy(hammer);
            // The factor 1.1 shows slightly more health than is left: with 3 hits the bar goes to
            // about 0.73, 0.37 and 0. The last value is exactly 0, which makes the bar hide
            // itself.
            healthBar.SetValue((float)remainingHits / totalHits * 1.1f);
            if (remainingHits > 0) PrepareToHit();
            else OnEnoughHits();
        }, 0);
    }

    public void OnEnoughHits() => Open(0);

    /// <summary>
    /// Runs when the hammer lands, before the animation's callback. A count below 1 marks the blow
    /// that opens the chest and selects its sound.
    /// </summary>
    void HitChest()
    {
        chestAnimator.SetTrigger(HitChestKey);
        if (chestHitVfxPrefab != null) Instantiate(chestHitVfxPrefab, chestAnimator.Transform);
        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        (remainingHits < 1 ? Env.Instance.Sound.ChestFinalHit : Env.Instance.Sound.ChestHit).Play(chestAnimator.Transform.Position);
    }

    void Open(int dance)
    {
        Celebrate(onFinished);
        character.DoFinalScene(CharController.FinalScene.Chest, GoblinSceneVariant.None, null, dance);
        // With no money, or without a rewards object, the chest opens with only the dance.
        if (rewardedMoney > 0) rewards?.Play(rewardedMoney);
    }
}
