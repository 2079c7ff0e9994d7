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
    const float HeaderY = -210, LevelY = -440, RowsY = -690, ProgressY = -920, PlainButtonWidth = 260, PlainButtonHeight = 76;

    public override void Register()
    {
        Assets.Register(Row, BuildRow);
        UiItemTemplate.RegisterScreen<ResultScreen>(UiScreenType.Result, BuildScreen);
        UiItemTemplate.RegisterPopup<ResultItemUnlockPopup>(UiPopupType.ResultItemUnlock, BuildPopup);
    }

    static SceneObject BuildRow()
    {
        const float Width = 200, Height = 72, IconSize = 88;
        var plate = Kit.Panel(null, Surfaces.CounterBack, Width, Height, "Currency");
        return plate.AddComponent<ResultCurrency>(row =>
        {
            row.image = Booth.RewardImage(plate.Transform, IconSize);
            row.image.Rect.At(Anchors.Left, IconSize / 3, 0);
            row.amount = Kit.Text(plate.Transform, "", TextStyles.Count.At(FontSizes.XXLarge), Width - IconSize);
            row.amount.Rect.At(Anchors.Center, IconSize / 3, 0);
        }).SceneObject;
    }

    static void BuildScreen(ResultScreen screen)
    {
        const float MedalSize = 290, RaysSize = 760, RowGap = 36, RowsHeight = 90;
        const float StarSize = MedalSize * .58f, LevelWidth = MedalSize * .7f;
        var stage = Booth.CreateStage(screen.Transform, Fairground.Gift);
        screen.screenCanvasGroup = screen.GetComponent<CanvasGroup>()!;
        Kit.Rays(stage, RaysSize).Put(0, LevelY);
        screen.fullSizeHeader = AddHeader(out var starMedal);
        Kit.Icon(starMedal, "star", StarSize).AddComponent<Pulse>();
        screen.partSizeHeader = AddHeader(out _);
        screen.levelNumber = Kit.Text(stage, "", TextStyles.Title.At(FontSizes.Giant), LevelWidth);
        screen.levelNumber.Put(0, LevelY);

        screen.currencyPrefab = Assets.Load<SceneObject>(Row)!.GetComponent<ResultCurrency>()!;
        var rows = Kit.Group(stage, "Currencies", Canvas.Width, RowsHeight).Put(0, RowsY);
        rows.AddRowLayout(RowGap, Anchors.Center);
        screen.currencyRoot = rows;
        AddProgress(screen, stage);
        AddButtons(screen, stage);
        var glitter = RewardEffects.Twinkle(Kit.Group(stage, "Glitter").Put(0, LevelY), radius: 240, rate: 8, playsAtOnce: true);
        screen.objectsToHide = [glitter.SceneObject];
        screen.openScreenSound = new() { soundKey = "ResultScreenOpen" };

        // Each header has its own medal, which is switched on and off with it.
        Label AddHeader(out RectTransform medal)
        {
            var header = Booth.Title(stage, "", HeaderY);
            medal = Booth.Painted(header.Transform, "Medal", Fairground.Medallion, MedalSize, MedalSize)
                .At(Anchors.Center, 0, LevelY - HeaderY);
            return header;
        }
    }

    static void AddProgress(ResultScreen screen, Transform stage)
    {
        const float BoardWidth = 620, BoardHeight = 160, BoardRadius = 34, SignWidth = 300, SignHeight = 62;
        const float Width = 440, Height = 58, Rim = 7, ChestSize = 124;
        var board = Booth.Painted(stage, "Progress", static paint => Surfaces.Wood(paint, paint.Area, BoardRadius, joints: true),
            BoardWidth, BoardHeight).Put(0, ProgressY);
        screen.rewardRoot = board.SceneObject;
        Kit.Sign(Kit.Group(board, "Caption").At(Anchors.Top, 0, 0), "NEXT PRIZE", SignWidth, SignHeight);
        var groove = Booth.Painted(board, "Bar", Surfaces.Groove, Width, Height).At(Anchors.Center, -ChestSize / 3, -Rim);
        screen.progressBar = Kit.Filling(groove, "Fill", Rim).AddComponent<Image>(static fill =>
        {
            fill.Color = Tone.Gold.Face;
            fill.Radius = Height / 2 - Rim;
            fill.FillKind = FillKind.Horizontal;
            fill.IsHitTestable = false;
        });
        screen.progressBarText = Kit.Text(groove, "", TextStyles.Count.At(FontSizes.XLarge), Width / 2);
        screen.progressBarFillDuration = 1.2f;
        var chest = Kit.Icon(groove, "chest", ChestSize);
        chest.Rect.At(Anchors.Right, ChestSize / 3, Rim);
        chest.AddComponent<Pulse>();
    }

    static void AddButtons(ResultScreen screen, Transform stage)
    {
        var claims = Kit.Filling(stage, "Claim");
        screen.rewardButtonsRoot = claims.SceneObject;
        screen.rewardedVideoButton = AddVideo(claims, "");
        screen.rewardedButtonAmount = screen.rewardedVideoButton.rewardButton!.Caption();
        screen.rewardedButtonImage = AddIconAfter(screen.rewardedButtonAmount, iconSize: 72);
        screen.normalButton = AddPlain(claims, "");
        screen.normalButtonAmount = screen.normalButton.Caption();
        screen.normalButtonImage = AddIconAfter(screen.normalButtonAmount, iconSize: 52);
        screen.skipButton = Booth.MainButton(stage, "CONTINUE");
        screen.skipButtonRoot = screen.skipButton.SceneObject;
    }

    /// <summary>Puts a currency's icon after the caption of a button, and keeps the two centred together.</summary>
    static Image AddIconAfter(Label caption, float iconSize)
    {
        const float Gap = 8;
        var row = caption.Transform.Parent!;
        if (row.GetComponent<HorizontalLayoutGroup>() == null)
            row.AddComponent<HorizontalLayoutGroup>(static line =>
            {
                line.Spacing = Gap;
                line.Alignment = Anchors.Center;
                line.SizesWidth = true;
            });
        var icon = Booth.RewardImage(row, iconSize);
        icon.AddComponent<LayoutElement>(element => element.PreferredWidth = iconSize);
        return icon;
    }

    static void BuildPopup(ResultItemUnlockPopup popup)
    {
        // High enough for a dancer in a tall hat.
        const float TitleY = -160;
        var sheet = new RewardSheet(popup);
        sheet.Title.Put(0, TitleY);
        sheet.Title.Text = "NEW PRIZE!";
        Booth.Deactivate(sheet.Continue, sheet.Amount);
        UiItemTemplate.AddSound(popup, "WindowOpen", UiSoundTriggerType.OnEnable);
        popup.rewardRoot = sheet.ObjectRoot;
        popup.rewardImage = sheet.Picture;
        popup.fallbackAnimations = Assets.Load<AnimatorController>("Animation/HeroDance");
        popup.singleRewardedVideoButton = AddVideo(sheet.Sheet, "GET IT");
        popup.skipButton = AddPlain(sheet.Sheet, "No, thanks");
    }

    static SingleRewardedVideoButton AddVideo(Transform parent, string text)
    {
        var video = Widgets.VideoButton<SingleRewardedVideoButton>(parent, text, Tone.Go, Booth.ButtonWidth, Booth.ButtonHeight);
        video.Put(0, Booth.ButtonY + Booth.ButtonHeight / 10);
        video.rewardButton!.AddComponent<Pulse>();
        return video;
    }

    static Button AddPlain(Transform parent, string text)
    {
        var button = Kit.Button(parent, text, Tone.Night, PlainButtonWidth, PlainButtonHeight);
        button.Put(0, Booth.SkipY);
        return button;
    }
}
