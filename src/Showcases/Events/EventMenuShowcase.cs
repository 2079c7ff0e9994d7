/*
 * Fills the main menu with fixed mock values in one pass, setting each event's timer and state by
 * hand and leaving the happy hours of the season to EventMock.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The main menu with the events before the camp: one event is over, one has happy hours, and the pets are locked.</summary>
public sealed class EventMenuShowcase : Showcase
{
    const int Levels = 8, Finished = 3;

    public override void Build()
    {
        EventMock.AddCamp();
        var menu = new EventMenuLayout(EventMock.NewScreen());
        EventMock.Fill(menu.Currencies);
        menu.Level.Text = $"LEVEL {Finished + 1}";
        menu.Pets.Interactable = false;
        menu.Progress.From.Show("chain-meadow");
        menu.Progress.To.Show("chain-canyon");
        for (int i = 0; i < Levels; i++)
        {
            var line = ModeStripLayout.Line(menu.Progress.Lines);
            line.Color = i < Finished ? ModeStripLayout.Completed : i == Finished ? ModeStripLayout.Current : ModeStripLayout.NotOpened;
        }

        menu.League.Timer.Time.Text = "5h:20m";
        menu.Board.Timer.Time.Text = "1d:23h";
        menu.Season.Timer.Time.Text = "6d:14h";
        menu.League.Alert.Text = menu.Detour.Alert.Text = "";
        // The detour is over: its button is dead, and the reload part stands in place of the
        // active one.
        menu.Detour.Open.Interactable = false;
        menu.Detour.Active.SetActive(false);
        menu.Detour.Reload.SetActive(true);
        EventMock.StartHappyHours(menu.Season.HappyHours, menu.Season.Timer);
    }
}
