using Engine;
using Engine.Animation;
using Engine.Interface;
using Gameplay.Construction;
using Utils;
using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay;

/// <summary>The announcers of a level's HUD: a new kind of block, a special level, a passed sub-level.</summary>
sealed class LevelAnnouncers(GameplayRoomUI ui)
{
    const string NewItemState = "NewItemAppear", BonusState = "BonusOnEnter", BossState = "BossOnEnter";
    public const string NewBlocksDetector = "NewBlocksAnnouncer";
    const float NewItemDelay = 2.5f, BurstDelay = .07f;
    const int MaxStars = 3;

    /// <summary>World units that the rider covers around the line from his wheels to his neck.</summary>
    const float RiderHalfWidth = .8f, RiderHeadHeight = .95f;

    /// <summary>Announces the level's first portal, balloon or weight that the player has never met.</summary>
    public void AnnounceNewBlock()
    {
        var construction = ui.Controller.Construction!;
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
        ui.newItemAnnouncer.Sprite = ui.newItemAnnouncerSprites[sprite];
        ui.itemName.Text = new(' ', captionLength);
        if (construction.Final?.GetFinalScene() is { IsTeaserSkipped: true }) Announce(NewItemState);
        else TimerComponent.Create(ui.SceneObject, NewItemDelay, () => Announce(NewItemState));
    }

    public void PrepareBonusLevelAnnouncer(BonusLevelAsset level)
    {
        ui.bonusLevelAnnouncer.Sprite = ui.bonusLevelAnnouncerSprites[level.levelType switch
        {
            BonusLevelAsset.LevelType.Goblin => 1,
            BonusLevelAsset.LevelType.Coins => 0,
            BonusLevelAsset.LevelType.Sand => 2,
            _ => throw new ArgumentException("SET BONUS LEVEL TYPE", nameof(level)),
        }];
        Announce(BonusState);
    }

    public void PlayBossLevelAnnouncer() => ui.GetComponent<Animator>()!.Play(BossState);

    /// <summary>Praises a passed sub-level, clear of a story's collectables and of the rider.</summary>
    public void ShowLevelCompleteAnnouncer(float starsCount)
    {
        var announcer = ui.levelCompleteAnnouncers[starsCount == MaxStars ? 1 : 0];
        var strip = (RectTransform)ui.collectableItems.Transform;
        if (strip.SceneObject.IsActive) ui.cheerPlacement.Avoid(CheerPlacement.AreaOf(strip), RiderOnCanvas(), PickUpOnCanvas());
        else ui.cheerPlacement.Avoid(RiderOnCanvas());
        ui.particlesForAnnouncer.Stop();
        Tweens.Kill(announcer);
        Tweens.Kill(announcer.Transform);
        announcer.SceneObject.SetActive(true);
        announcer.Alpha = 1;
        announcer.Transform.LocalScale = new(0, 0, 1);
        announcer.Transform.ScaleXTo(1, ui.animationCurveScaleInX.LastTime).Eased(ui.animationCurveScaleInX).Unscaled();
        announcer.Transform.ScaleYTo(1, ui.animationCurveScaleInY.LastTime).Eased(ui.animationCurveScaleInY).Unscaled();
        announcer.FadeTo(0, ui.animationCurveFade.LastTime).Eased(ui.animationCurveFade).Unscaled()
            .OnComplete(() => announcer.SceneObject.SetActive(false));
        TimerComponent.Create(ui.SceneObject, BurstDelay, () =>
        {
            ui.particlesForAnnouncer.Play();
            Env.Instance.Sound.ResultBigStars.Play();
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        });
    }

    void Announce(string state)
    {
        ui.GetComponent<Animator>()!.Play(state);
        Env.Instance.Sound.Artifact.Play();
    }

    Rect RiderOnCanvas()
    {
        var room = ui.Controller;
        var min = ui.WorldToCanvas(room.Transport!.Transform.Position - new Vector3(RiderHalfWidth, 0, 0));
        var max = ui.WorldToCanvas(room.CharController!.headBone.Transform.Position + new Vector3(RiderHalfWidth, RiderHeadHeight, 0));
        return new(min, max - min);
    }

    /// <summary>The band across the screen, at the height of the road, in which a story's item is shown off.</summary>
    Rect PickUpOnCanvas()
    {
        const float halfWidth = 20, below = 1.3f, above = .6f;
        var road = ui.Controller.Transport!.Transform.Position;
        var min = ui.WorldToCanvas(road - new Vector3(halfWidth, below, 0));
        return new(min, ui.WorldToCanvas(road + new Vector3(halfWidth, above, 0)) - min);
    }
}
