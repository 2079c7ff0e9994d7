using System.Collections;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.General;
using Showcases.Robots;

namespace Showcases;

/// <summary>The lobby with its upgrades switched on: the hammer buys the next stage of the camp.</summary>
public sealed class UpgradesShowcase : Showcase
{
    const int Coins = 500;

    public override void Build()
    {
        ScriptedGame.StartInLobby();
        ScriptedGame.Run(WireEachLobby());
    }

    static IEnumerator WireEachLobby()
    {
        MetagameRoomUI? wired = null;
        while (true)
        {
            if (wired == null && Env.Instance?.Rooms is { CurrentRoom: MetagameRoom { UI: { } ui } lobby, IsSwitching: false }
                && ui != null)
            {
                wired = ui;
                Env.Instance.Inventory.Coins.Count = Math.Max(Env.Instance.Inventory.Coins.Count, Coins);
                Wire(ui, lobby.Controller!.Upgrades!);
            }
            yield return null;
        }
    }

    static void Wire(MetagameRoomUI ui, UpgradesController upgrades)
    {
        const float BarWidth = 120, BarHeight = 22, Rim = 4, BarY = -44, PriceY = -82;
        var button = ui.upgradeMeta!;
        var groove = Kit.Panel(button.Transform, Surfaces.Groove, BarWidth, BarHeight).Rect.At(Anchors.Bottom, 0, BarY);
        var fill = Kit.Filling(groove, "Fill", Rim).AddComponent<Image>(static image =>
        {
            image.Color = Tone.Go.Face;
            image.Radius = BarHeight / 2 - Rim;
            image.FillKind = FillKind.Horizontal;
        });
        var progress = fill.AddComponent<UnlockingProgressController>(bar => bar.OwnImage = fill);
        var price = Kit.Text(button.Transform, "", TextStyles.Count, BarWidth);
        price.Rect.At(Anchors.Bottom, 0, PriceY);

        upgrades.Init(Env.Instance.Inventory.Coins);
        button.SceneObject.SetActive(true);
        button.Clicked += () =>
        {
            button.Interactable = false;
            Services.SoundManager?.Play("BuildingUnlockSoundKey");
            ui.MakeUpgrade(ShowStage);
        };
        ShowStage();

        void ShowStage()
        {
            progress.Set(Env.Instance.Inventory.UpgradeLevel, Env.Instance.Config.Upgrades.Stages.Count, null);
            price.Text = upgrades.HasNextUpgrade(out _, out _) ? $"{{coin}} {upgrades.NextUpgradePrice}" : "MAX";
            button.Interactable = upgrades.IsCanMakeUpgrade(out _, out _) == UpgradesController.UpgradePossibility.UpgradeAvailable;
        }
    }
}
