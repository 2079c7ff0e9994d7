using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;
using Utils;
using static Gameplay.Construction.ConstructionBlock;
using static Gameplay.GameplayRoomState;

/// <summary>What is shown large for a moment: a sub-level passed, a new kind of block, a special level, a countdown.</summary>
public sealed partial class GameplayRoomUI
{
    const string NewItemState = "NewItemAppear", BonusState = "BonusOnEnter", BossState = "BossOnEnter";
    internal const string NewBlocksDetector = "NewBlocksAnnouncer";
    const float NewItemDelay = 2.5f, BurstDelay = .07f;
    const int BestStars = 3;

    [Authored] public Countdowner Countdowner = null!;

    /// <summary>First for fewer stars than three, then for three.</summary>
    [Authored] public List<Graphic> levelCompleteAnnouncers = [];

    /// <summary>How the announcer of a passed sub-level grows and fades, over seconds.</summary>
    [Authored] public Curve animationCurveScaleInX = Curve.Smooth, animationCurveScaleInY = Curve.Smooth, animationCurveFade = Curve.Smooth;
    [Authored] public Particles particlesForAnnouncer = null!;

    [Authored] public Image bonusLevelAnnouncer = null!, newItemAnnouncer = null!;

    /// <summary>Coins, goblin, sand.</summary>
    [Authored] public List<Sprite> bonusLevelAnnouncerSprites = [];

    /// <summary>Balloon, portal, weight.</summary>
    [Authored] public List<Sprite> newItemAnnouncerSprites = [];
    [Authored] public Label itemName = null!;

    bool isAnnouncerPlaying;

    public bool IsAnnouncerPlaying() => isAnnouncerPlaying;

    /// <summary>Called by the clips, as its counterpart.</summary>
    public void OnAnnounserStart() => isAnnouncerPlaying = true;

    public void OnAnnouncerEnd() => isAnnouncerPlaying = false;

    /// <summary>The level stands. The first new kind of block in it that needs an introduction gets one.</summary>
    public void OnSceneLoaded()
    {
        var construction = Controller.Construction!;
        new NewNamesDetector(NewBlocksDetector).AddEnums(construction.GetAllBlockTypes(), out var newTypes);
        int index = newTypes.FindIndex(static type => type is TypeOfBlock.Portal or TypeOfBlock.Balloon or TypeOfBlock.Weight);
        if (index < 0) return;
        // The picture brings its name; the caption only makes room for it.
        var (sprite, letters) = newTypes[index] switch
        {
            TypeOfBlock.Portal => (1, 10),
            TypeOfBlock.Balloon => (0, 8),
            _ => (2, 8),
        };
        newItemAnnouncer.Sprite = newItemAnnouncerSprites[sprite];
        itemName.Text = new(' ', letters);
        if (IsTeaserSkipped(construction)) Announce(NewItemState);
        else TimerComponent.Create(SceneObject, NewItemDelay, () => Announce(NewItemState));
    }

    public void PrepareBonusLevelAnnouncer(BonusLevelAsset level)
    {
        bonusLevelAnnouncer.Sprite = bonusLevelAnnouncerSprites[level.levelType switch
        {
            BonusLevelAsset.LevelType.Goblin => 1,
            BonusLevelAsset.LevelType.Coins => 0,
            BonusLevelAsset.LevelType.Sand => 2,
            _ => throw new ArgumentException("SET BONUS LEVEL TYPE", nameof(level)),
        }];
        Announce(BonusState);
    }

    public void PlayBossLevelAnnouncer() => GetComponent<Animator>()!.Play(BossState);

    /// <summary>A sub-level is passed.</summary>
    public void ShowLevelCompleteAnnouncer(float starsCount)
    {
        var announcer = levelCompleteAnnouncers[starsCount == BestStars ? 1 : 0];
        particlesForAnnouncer.Stop();
        Tweens.Kill(announcer);
        Tweens.Kill(announcer.Transform);
        announcer.SceneObject.SetActive(true);
        announcer.Alpha = 1;
        announcer.Transform.LocalScale = new(0, 0, 1);
        announcer.Transform.ScaleXTo(1, animationCurveScaleInX.LastTime).Eased(animationCurveScaleInX).Unscaled();
        announcer.Transform.ScaleYTo(1, animationCurveScaleInY.LastTime).Eased(animationCurveScaleInY).Unscaled();
        announcer.FadeTo(0, animationCurveFade.LastTime).Eased(animationCurveFade).Unscaled()
            .OnComplete(() => announcer.SceneObject.SetActive(false));
        TimerComponent.Create(SceneObject, BurstDelay, () =>
        {
            particlesForAnnouncer.Play();
            Env.Instance.Sound.ResultBigStars.Play();
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        });
    }

    void Announce(string state)
    {
        GetComponent<Animator>()!.Play(state);
        Env.Instance.Sound.Artifact.Play();
    }

    /// <summary>The player knows how this level ends, so it begins at once.</summary>
    static bool IsTeaserSkipped(ConstructionController construction) =>
        Env.Instance.ABTestData.IsTeaserShowOnceFeatureEnabled
        && construction.Final?.GetFinalScene() is { CurrentSceneFinalVariant.IsTeasedOnlyOnce: true } scene
        && ((Storage)Env.Instance.Storage).WatchedIntroForFinalScenes.Contains(scene.ActualSceneType.ToString());

    static Countdowner.Slide? SlideFor(State state) => state switch
    {
        State.BonusLevel_FallingStaff_Countdown3 => Countdowner.Slide.Num3,
        State.BonusLevel_FallingStaff_Countdown2 => Countdowner.Slide.Num2,
        State.BonusLevel_FallingStaff_Countdown1 => Countdowner.Slide.Num1,
        _ => null,
    };
}
