using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Tests;

/// <summary>Asks for screens and popups in a hurry and in any order, closes them all, and checks that nothing was lost.</summary>
static class UiStressTest
{
    const int Requests = 10_000;

    /// <summary>Every show that began is told of its end, every callback comes once, and nothing stays stuck.</summary>
    public static void Run(World world, IUiManager ui, IReadOnlyList<string> types, Func<string, IScreenSettings?> settingsOf)
    {
        var random = new Random(5);
        int begun = 0, ended = 0, expected = 0, told = 0;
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
                    ui.Hide(type, null, () => told++);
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
        Assert.Equal(expected, told);
        Assert.Empty(ui.PopupManager.ActiveItems);
        Assert.False(ui.ScreenManager.IsAnyItemsShown || ui.PopupManager.IsAnyItemsShown);

        bool IsOpen(string type) => ui.PopupManager.ActiveItems.Exists(item => item.ItemType == type)
            || ui.ScreenManager.GetActiveScreen<UiScreen>()?.ItemType == type;
    }
}
