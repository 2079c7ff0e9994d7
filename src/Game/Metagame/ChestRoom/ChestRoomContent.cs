using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>The templates of the chest room and its chests.</summary>
public sealed class ChestRoomContent : ContentModule
{
    const string Chest = Booth.Parts + "ChestItem";

    /// <summary>A key swells past its size before it settles.</summary>
    static readonly Curve keyPop = new(new CurveKey(0, 0, 3, 3), new CurveKey(.65f, 1.2f), new CurveKey(1, 1));

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<CustomUiScreenChestRoom>(UiScreenType.ChestRoom, BuildScreen);
        Assets.Register(Chest, MakeChest);
    }

    /// <summary>Lays out the game's screen, or any other <see cref="UiScreenChestRoom"/>.</summary>
    public static void BuildScreen(UiScreenChestRoom screen)
    {
        var layout = new ChestRoomLayout(screen.Transform);
        screen.noThanksGroup = layout.NoThanks;
        screen.rewardVideoAdvertisingButton = layout.MoreKeys;
        screen.buttonsRoot = layout.Buttons;
        screen.bestPrizeIcon = layout.BestPrize;
        screen.bestPrizeCounter = layout.BestPrizeAmount;
        screen.keysPanel = layout.Keys.AddComponent<KeysPanel>(panel =>
        {
            panel.canvasGroup = layout.Keys;
            panel.keyIcons = layout.KeyIcons;
            panel.keyEffects = layout.KeyEffects;
            panel.keysScaleUpCurve = keyPop;
        });
        screen.chestItem = Assets.Load<ChestItem>(Chest)!;
        screen.chestTransform = layout.Chests;
        screen.moneyWidget = layout.Purse;
        screen.openChestSoundSettings = new() { soundKey = PrizeChest.OpeningSound };
        screen.keysShowSoundSettings = new() { soundKey = "Key" };
        if (screen is CustomUiScreenChestRoom room) room.bestPrizeHint = layout.BestPrizeHint;
    }

    static SceneObject MakeChest()
    {
        var root = RectTransform.Make("Chest");
        var layout = new ChestRoomLayout.Chest(root);
        root.AddComponent<ChestItem>(chest =>
        {
            chest.chestAnimator = layout.Model;
            chest.prizeIcon = layout.PrizeIcon;
            chest.coinsAmount = layout.Amount;
            chest.coinsImage = layout.Coins;
            chest.confetti = layout.Confetti;
            chest.button = layout.Button;
            chest.prizeTransform = layout.Prize;
            chest.prizeShowDuration = .4f;
        });
        return root.SceneObject;
    }
}
