using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;
using Utils;
using static Gameplay.Construction.ConstructionBlock;
using static Gameplay.GameplayRoomState;

// The announcers: a passed sub-level, a new kind of block, a special level, the countdown.
public sealed partial class GameplayRoomUI
{
    const string NewItemState = "NewItemAppear", BonusState = "BonusOnEnter", BossState = "BossOnEnter";
    internal const string NewBlocksDetector = "NewBlocksAnnouncer";
    const float NewItemDelay = 2.5f, BurstDelay = .07f;
    const int MaxStars = 3;

    /// <summary>World units that the rider covers around the line from his wheels to his neck.</summary>
    const float RiderHalfWidth = .8f, RiderHeadHeight = .95f;

    [Authored] public Countdowner Countdowner = null!;

    /// <summary>Index 0 is for fewer than three stars, 1 for three.</summary>
    [Authored] public List<Graphic> levelCompleteAnnouncers = [];
    [Authored] public CheerPlacement cheerPlacement = null!;

    /// <summary>The scale and the fade of the level-complete announcer, over seconds.</summary>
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

    /// <summary>An animation event, as is <see cref="OnAnnouncerEnd"/>.</summary>
    public void OnAnnounserStart() => isAnnouncerPlaying = true;

    public void OnAnnouncerEnd() => isAnnouncerPlaying = false;

    /// <summary>Announces the level's first portal, balloon or weight that the player has never met.</summary>
    public void OnSceneLoaded()
    {
        var construction = Controller.Construction!;
        new NewNamesDetector(NewBlocksDetector).AddEnums(construction.GetAllBlockTypes(), out var newTypes);
        int index = newTypes.FindIndex(static type => type is TypeOfBlock.Portal or TypeOfBlock.Balloon or TypeOfBlock.Weight);
        if (index < 0) return;
        // The sprite shows the block; the caption is blank and only reserves room.
        var (sprite, captionLength) = newTypes[index] switch
        {
            TypeOfBlock.Portal => (1, 10),
            TypeOfBlock.Balloon => (0, 8),
            _ => (2, 8),
        };
        newItemAnnouncer.Sprite = newItemAnnouncerSprites[sprite];
        itemName.Text = new(' ', captionLength);
        if (construction.Final?.GetFinalScene() is { IsTeaserSkipped: true }) Announce(NewItemState);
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

    /// <summary>Praises a passed sub-level, clear of a story's collectables and of the rider.</summary>
    public void ShowLevelCompleteAnnouncer(float starsCount)
    {
        var announcer = levelCompleteAnnouncers[starsCount == MaxStars ? 1 : 0];
        var strip = collectableItems.SceneObject.IsActive ? CheerPlacement.AreaOf((RectTransform)collectableItems.Transform) : default;
        cheerPlacement.Avoid(strip, RiderOnCanvas());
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

    Rect RiderOnCanvas()
    {
        var min = WorldToCanvas(Controller.Transport!.Transform.Position - new Vector3(RiderHalfWidth, 0, 0));
        var max = WorldToCanvas(Controller.CharController!.headBone.Transform.Position + new Vector3(RiderHalfWidth, RiderHeadHeight, 0));
        return new(min, max - min);
    }

    static Countdowner.Slide? SlideFor(State state) => state switch
    {
        State.BonusLevel_FallingStaff_Countdown3 => Countdowner.Slide.Num3,
        State.BonusLevel_FallingStaff_Countdown2 => Countdowner.Slide.Num2,
        State.BonusLevel_FallingStaff_Countdown1 => Countdowner.Slide.Num1,
        _ => null,
    };
}
