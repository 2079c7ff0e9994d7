using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;

namespace UiKit.Tests;

/// <summary>Base of tests that open the kit's own popups and press their buttons.</summary>
public abstract class KitTest : WorldTest
{
    protected KitTest()
    {
        Ui = EngineObject.Instantiate(Assets.Load<UiManager>(UiRoot.Template)!);
        Services.CreateServiceSingleton<IUiManager, UiManager>(Ui);
    }

    protected UiManager Ui { get; }

    protected StatisticsManager AddStatistics()
    {
        var statistics = new StatisticsManager();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>(statistics);
        return statistics;
    }

    protected T Open<T>(string type, IScreenSettings? settings = null) where T : UiPopup
    {
        var popup = Ui.PopupManager.Show<T>(type, settings, null)!;
        Play(.5f);
        return popup;
    }

    protected bool IsOpen(string type) => Ui.PopupManager.ActiveItems.Exists(popup => popup.ItemType == type);

    /// <summary>Clicks and plays on. A hidden or disabled button ignores it.</summary>
    protected void Press(Button button)
    {
        button.SendClick();
        Play(.5f);
    }
}
