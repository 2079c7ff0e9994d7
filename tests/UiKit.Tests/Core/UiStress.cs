using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Tests;

/// <summary>A stress test: requests screens and popups rapidly and in random order, and then closes them all.</summary>
static class UiStress
{
    const int Requests = 10_000;

    /// <summary>Asserts that every show gets its hide event, every callback runs once, and nothing stays open.</summary>
    public static void Run(World world, IUiManager ui, IReadOnlyList<string> types, Func<string, IScreenSettings?> settingsOf)
    {
        var random = new Random(5);
        int begun = 0, ended = 0, expected = 0, callbacks = 0;
        for (int i = 0; i < Requests; i++)
        {
            string type = types[random.Next(types.Count)];
            switch (random.Next(4))
            {
                case 0 or 1:
                    var events = new ScreenStateEvents();
                    events.OnShow += () => begun++;
                    events.OnHide += () => ended++;
                    ui.Show(type, settingsOf(type), events);
                    break;
                case 2:
                    if (IsOpen(type)) expected++;
                    ui.Hide(type, null, () => callbacks++);
                    break;
                default:
                    world.Run(random.Next(1, 8) / 60f);
                    break;
            }
        }
        for (int i = 0; i < 5; i++)
        {
            foreach (string type in types) ui.Hide(type, null, null);
            world.Run(1);
        }
        // The more screens there are, the more requests find another one in their way.
        Assert.InRange(begun, 200, Requests);
        Assert.Equal(begun, ended);
        Assert.Equal(expected, callbacks);
        Assert.Empty(ui.PopupManager.ActiveItems);
        Assert.False(ui.ScreenManager.IsAnyItemsShown || ui.PopupManager.IsAnyItemsShown);

        bool IsOpen(string type) => ui.PopupManager.ActiveItems.Exists(item => item.ItemType == type)
            || ui.ScreenManager.GetActiveScreen<UiScreen>()?.ItemType == type;
    }
}
