using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The templates of the kit's result screen and of its item popup.</summary>
sealed class ResultScreenContent : ContentModule
{
    const string Row = Booth.Parts + "ResultCurrency";
    const float HeaderY = 200, LevelY = 400, RowsY = 660, ProgressY = 920, PlainButtonWidth = 260, PlainButtonHeight = 76;

    public override void Register()
    {
        Assets.Register(Row, BuildRow);
        UiItemTemplate.RegisterScreen<ResultScreen>(UiScreenType.Result, BuildScreen);
        UiItemTemplate.RegisterPopup<ResultItemUnlockPopup>(UiPopupType.ResultItemUnlock, BuildPopup);
    }

    static SceneObject BuildRow()
    {
        const float Width = 200, Height = 72, IconSize = 88;
        var plate = Kit.Ground(null, Surfaces.Purse, Width, Height, "Currency");
        return plate.AddComponent<ResultCurrency>(row =>
        {
            row.image = Booth.Picture(plate.Transform, IconSize);
            row.image.Rect.At(Anchors.Left, IconSize / 3, 0);
            row.amount = Kit.Text(plate.Transform, "", TextStyles.Count.At(46), Width - IconSize);
            row.amount.Rect.At(Anchors.Center, IconSize / 3, 0);
        }).SceneObject;
    }

    static void BuildScreen(ResultScreen screen)
    {
        const float MedalSize = 230, RaysSize = 760, RowGap = 36;
        var stage = Booth.Begin(screen.Transform, Fairground.Gift);
        screen.screenCanvasGroup = screen.GetComponent<CanvasGroup>()!;
        Kit.Rays(stage, RaysSize).Put(0, LevelY);
        screen.fullSizeHeader = Booth.Title(stage, "", LevelY);
        screen.partSizeHeader = Booth.Title(stage, "", HeaderY);

        // The medal has to come and go with the number, and to be painted before it.
        Booth.Painted(screen.partSizeHeader.Transform, "Medal", Fairground.Medallion, MedalSize, MedalSize)
            .At(Anchors.Center, 0, HeaderY - LevelY);
        screen.levelNumber = Kit.Text(stage, "", TextStyles.Title.At(104), MedalSize * .7f);
        screen.levelNumber.Put(0, LevelY);

        screen.currencyPrefab = Assets.Load<SceneObject>(Row)!.GetComponent<ResultCurrency>()!;
        screen.currencyRoot = Kit.Group(stage, "Currencies", Canvas.Width, 90).Put(0, RowsY);
        screen.currencyRoot.AddComponent<HorizontalLayoutGroup>(static rows =>
        {
            rows.Spacing = RowGap;
            rows.Alignment = Anchors.Center;
        });
        AddProgress(screen, stage);
        AddButtons(screen, stage);
        screen.objectsToHide = [RewardEffects.Twinkle(Kit.Group(stage, "Glitter").Put(0, LevelY), 240, 8, playsAtOnce: true).SceneObject];
        screen.openScreenSound = new() { soundKey = "ResultScreenOpen" };
    }

    static void AddProgress(ResultScreen screen, Transform stage)
    {
        const float Width = 480, Height = 60, Rim = 7, ChestSize = 130;
        var groove = Booth.Painted(stage, "Progress", Surfaces.Groove, Width, Height).Put(-ChestSize / 4, ProgressY);
        screen.rewardRoot = groove.SceneObject;
        screen.progressBar = Kit.Filling(groove, "Fill", Rim).AddComponent<Image>(static fill =>
        {
            fill.Color = Tone.Gold.Face;
            fill.Radius = Height / 2 - Rim;
            fill.FillKind = FillKind.Horizontal;
            fill.IsHitTestable = false;
        });
        screen.progressBarText = Kit.Text(groove, "", TextStyles.Count.At(38), Width / 2);
        screen.progressBarFillDuration = 1.2f;
        Kit.Text(groove, "Next prize", TextStyles.Heading.At(40), Width).Rect.At(Anchors.Center, 0, Height);
        var chest = Kit.Icon(groove, "chest", ChestSize);
        chest.Rect.At(Anchors.Right, ChestSize / 5, Rim);
        chest.AddComponent<Breathing>();
    }

    static void AddButtons(ResultScreen screen, Transform stage)
    {
        var claims = Kit.Filling(stage, "Claim");
        screen.rewardButtonsRoot = claims.SceneObject;
        screen.rewardedVideoButton = AddVideo(claims, "");
        screen.rewardedButtonAmount = screen.rewardedVideoButton.rewardButton!.GetComponent<PressLook>()!.Label!;
        screen.rewardedButtonImage = AddIcon(screen.rewardedVideoButton.rewardButton, 72);
        screen.normalButton = AddPlain(claims, "");
        screen.normalButtonAmount = screen.normalButton.GetComponent<PressLook>()!.Label!;
        screen.normalButtonImage = AddIcon(screen.normalButton, 48);
        screen.skipButton = Booth.Main(stage, "CONTINUE");
        screen.skipButtonRoot = screen.skipButton.SceneObject;

        static Image AddIcon(Button button, float size)
        {
            var icon = Booth.Picture(button.GetComponent<BlockFace>()!.Top!, size);
            icon.Rect.At(Anchors.Right, -size * .9f, 0);
            return icon;
        }
    }

    static void BuildPopup(ResultItemUnlockPopup popup)
    {
        var sheet = new RewardSheet(popup);
        sheet.Title.Text = "New prize!";
        Booth.Hide(sheet.Continue, sheet.Amount);
        popup.rewardRoot = sheet.ObjectRoot;
        popup.rewardImage = sheet.Picture;
        popup.fallbackAnimations = Assets.Load<AnimatorController>("Animation/HeroDance");
        popup.singleRewardedVideoButton = AddVideo(sheet.Sheet, "GET IT");
        popup.skipButton = AddPlain(sheet.Sheet, "No, thanks");
        UiItemTemplate.AddSound(popup, "BoothOpen", UiSoundTriggerType.OnEnable);
    }

    static SingleRewardedVideoButton AddVideo(Transform parent, string text)
    {
        var video = Widgets.VideoButton<SingleRewardedVideoButton>(parent, text, Tone.Go, Booth.ButtonWidth, Booth.ButtonHeight);
        video.Put(0, Booth.ButtonY - Booth.ButtonHeight / 10);
        video.rewardButton!.AddComponent<Breathing>();
        return video;
    }

    static Button AddPlain(Transform parent, string text)
    {
        var button = Kit.Button(parent, text, Tone.Night, PlainButtonWidth, PlainButtonHeight);
        button.Put(0, Booth.SkipY);
        return button;
    }
}
