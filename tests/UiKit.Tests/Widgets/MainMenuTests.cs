using Art.Controls;
using Modules.UiKit;

namespace UiKit.Tests.Widgets;

public sealed class MainMenuTests : KitTest
{
    /// <summary>A flow gives only the actions; the missing values count as 0.</summary>
    [Fact]
    public void AMenuNeedsNoMoreThanItsActions()
    {
        var pressed = new List<string>();
        Ui.ScreenManager.ItemsPrefabs.Add("Menu", UiItemTemplate.Screen<MainMenuScreen>("Menu", menu =>
        {
            menu.playButton = Kit.MainButton(menu.Transform, "Play");
            menu.shopButton = Kit.Button(menu.Transform, "Shop");
            menu.moneyWidget = Modules.UiKit.Widgets.Money(menu.Transform);
            menu.keys = menu.AddComponent<MainMenuKeys>(row =>
                row.keys = [.. Enumerable.Range(0, 3).Select(_ => Kit.Icon(menu.Transform, "key", 40).SceneObject)]);
        }));
        Ui.Show("Menu", new MainMenuSettings { OnPlayClicked = () => pressed.Add("play") }, null);
        var shown = Ui.ScreenManager.GetActiveScreen<MainMenuScreen>()!;
        Assert.Equal(0, shown.moneyWidget!.MoneyCount);
        Assert.DoesNotContain(shown.keys!.keys, key => key.IsActive);
        Press(shown.playButton);
        Press(shown.shopButton!);
        Assert.Equal(["play"], pressed);
        shown.keys.Initialize(2);
        Assert.Equal(2, shown.keys.keys.Count(key => key.IsActive));
    }

    [Fact]
    public void EachButtonOfTheStandardMenuRunsItsOwnAction()
    {
        var pressed = new List<string>();
        Ui.Show(UiScreenType.Main, new MainMenuSettings
        {
            OnSettingsClicked = () => pressed.Add("settings"), OnRouletteClicked = () => pressed.Add("roulette"),
            OnBuilderClicked = () => pressed.Add("builder"), OnShopClicked = () => pressed.Add("shop"),
        }, null);
        Play(.5f);
        var menu = Ui.ScreenManager.GetActiveScreen<MainMenuScreen>()!;
        foreach (var button in new[] { menu.settingsButton, menu.rouletteButton, menu.fairButton, menu.shopButton }) Press(button!);
        Assert.Equal(["settings", "roulette", "builder", "shop"], pressed);
    }
}
