using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>
/// The templates of the chest room and its chests: the best prize in its frame, three steps of chests, and the keys or a video offer.
/// </summary>
public static class ChestRoomTemplate
{
    public const string Chest = Booth.Parts + "ChestItem";

    const float PrizeY = -262, FloorY = -704, Column = 212, Row = 188, KeyPitch = 118, KeyY = 4;

    /// <summary>A key swells past its size before it settles.</summary>
    static readonly Curve keyPop = new(new CurveKey(0, 0, 3, 3), new CurveKey(.65f, 1.2f), new CurveKey(1, 1));

    /// <summary>Builds the game's screen, or any other <see cref="UiScreenChestRoom"/>.</summary>
    public static void Build(UiScreenChestRoom screen)
    {
        var stage = Booth.CreateStage(screen.Transform, Fairground.Chests);
        AddBestPrize(screen, stage);
        var chests = Kit.Group(stage, "Chests", 3 * Column, 3 * Row).Put(0, FloorY);
        chests.AddComponent<GridLayoutGroup>(grid =>
        {
            grid.CellSize = new(Column, Row);
            grid.Columns = 3;
        });
        screen.chestTransform = chests;
        screen.chestItem = Assets.Load<ChestItem>(Chest)!;
        screen.keysPanel = AddKeys(stage);
        AddOffer(screen, stage);
        screen.moneyWidget = Booth.Money<CustomMoneyWidget>(screen.Transform);
        screen.openChestSoundSettings = new() { soundKey = PrizeChest.OpeningSound };
        screen.keysShowSoundSettings = new() { soundKey = "Key" };
    }

    public static SceneObject MakeChest()
    {
        const float ShadowWidth = 176, ShadowHeight = 40, ShadowY = 50, ModelY = 54, ModelScale = 178, ModelTilt = 20;
        const float FrontY = 18, IconSize = 156, IconY = 24, CoinsSize = 88, CoinsY = 40, AmountWidth = 150, AmountY = -28;
        var root = RectTransform.Make("Chest");
        root.SizeDelta = new(Column, Row);
        root.AddHitArea();
        root.AddComponent<ChestItem>(chest =>
        {
            chest.button = root.AddComponent<Button>();
            Booth.Painted(root, "Shadow", Fairground.Shadow, ShadowWidth, ShadowHeight).At(Anchors.Bottom, 0, ShadowY);
            var place = Kit.Group(root, "Place").At(Anchors.Bottom, 0, ModelY);
            chest.chestAnimator = PrizeChest.Make(Booth.ModelRoot(place, ModelScale, ModelTilt));

            // Over the open chest: either an item's icon, or coins and their amount.
            var prize = Kit.Group(Booth.Foreground(root, "Front").At(Anchors.Center, 0, FrontY), "Prize");
            chest.prizeTransform = prize;
            chest.prizeShowDuration = .4f;
            chest.prizeIcon = Booth.RewardImage(prize, IconSize);
            chest.prizeIcon.Rect.AnchoredPosition = new(0, IconY);
            chest.coinsImage = Booth.RewardImage(prize, CoinsSize, "Coins");
            chest.coinsImage.Rect.AnchoredPosition = new(0, CoinsY);
            chest.coinsAmount = Kit.Text(prize, "", TextStyles.Title.At(FontSizes.DisplaySmall), AmountWidth);
            chest.coinsAmount.Rect.AnchoredPosition = new(0, AmountY);
            chest.confetti = RewardEffects.Confetti(root, count: 24);
            Booth.Deactivate(chest.prizeIcon, chest.coinsImage, chest.coinsAmount);
        });
        return root.SceneObject;
    }

    static void AddBestPrize(UiScreenChestRoom screen, RectTransform stage)
    {
        const float RaysSize = 520, FrameSize = 280, FrameY = PrizeY + 14, IconSize = 216, IconY = 8, AmountWidth = 170, AmountY = -54;
        const float SignWidth = 310, SignHeight = 64, SignY = PrizeY - 130;
        Kit.Rays(stage, RaysSize).Put(0, PrizeY);
        Booth.Painted(stage, "Steps", PaintSteps, 3 * Column, 3 * Row).Put(0, FloorY);
        var frame = Booth.Painted(stage, "Best Prize", Fairground.Medallion, FrameSize, FrameSize).Put(0, FrameY);
        screen.bestPrizeIcon = Booth.RewardImage(frame, IconSize);
        screen.bestPrizeIcon.Rect.AnchoredPosition = new(0, IconY);
        screen.bestPrizeCounter = Kit.Text(frame, "", TextStyles.Heading.At(FontSizes.DisplaySmall), AmountWidth);
        screen.bestPrizeCounter.Rect.AnchoredPosition = new(0, AmountY);
        screen.bestPrizeIcon.AddComponent<PrizeShifter>(shifter =>
        {
            shifter.For = screen.bestPrizeCounter.SceneObject;
            shifter.Scale = .55f;
            shifter.Shift = new(0, 22);
        });
        Booth.Deactivate(screen.bestPrizeCounter);
        Kit.Sign(stage, "BEST PRIZE", SignWidth, SignHeight, Tone.Danger).SignRoot().Put(0, SignY);
    }

    static KeysPanel AddKeys(RectTransform stage)
    {
        const float Y = -1160, Width = 420, Height = 140, KeySize = 96;
        var board = Booth.Painted(stage, "Keys", PaintKeyBoard, Width, Height).Put(0, Y);
        var group = board.AddComponent<CanvasGroup>();
        return board.AddComponent<KeysPanel>(panel =>
        {
            panel.canvasGroup = group;
            panel.keysScaleUpCurve = keyPop;
            for (int i = -1; i <= 1; i++)
            {
                var hook = Kit.Group(board, "Hook").At(Anchors.Center, i * KeyPitch, KeyY);
                panel.keyIcons.Add(Kit.Icon(hook, "key", KeySize));
                panel.keyEffects.Add(RewardEffects.Puff(hook, count: 9, speed: 220));
            }
        });
    }

    /// <summary>Shown instead of the keys when they are spent.</summary>
    static void AddOffer(UiScreenChestRoom screen, RectTransform stage)
    {
        var buttons = Kit.Filling(stage, "Buttons");
        screen.buttonsRoot = buttons.SceneObject;
        screen.rewardVideoAdvertisingButton = Booth.VideoOffer(buttons, "+3 {key}", "No, thanks");
        screen.noThanksGroup = screen.rewardVideoAdvertisingButton.skipButton!.AddComponent<CanvasGroup>();
        Booth.Deactivate(buttons);
    }

    /// <summary>Each is wider than the one behind it.</summary>
    static void PaintSteps(Painter paint)
    {
        const float TreadTop = Row - 92;
        for (int i = 0; i < 3; i++)
        {
            var row = new Rect(paint.Area.X, paint.Area.Y + i * Row, paint.Area.Width, Row).Widen(-4 + i * 9, 0);
            Fairground.Step(paint, tread: row.Cut(top: TreadTop, bottom: 22), riser: row.Cut(10, Row - 30, 10, i < 2 ? -TreadTop - 10 : -10));
        }
    }

    static void PaintKeyBoard(Painter paint)
    {
        Surfaces.Wood(paint, paint.Area, 34, joints: true);
        for (int i = -1; i <= 1; i++)
        {
            var hook = paint.Area.Center + new Vector2(i * KeyPitch, -KeyY);
            paint.Disc(hook, 53, Tone.Wood.Lip.Darker(.35f), Tone.Wood.Lip);
            paint.Icon("key", hook, 84, Palette.Ink.Fade(.3f));
        }
    }
}
