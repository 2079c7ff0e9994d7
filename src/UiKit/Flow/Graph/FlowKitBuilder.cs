/*
 * Builds the graph of screens: loader, run counter, menu, game, and the chain of rewards after a
 * win that ends in the menu. States are created first and linked afterwards, because the graph has
 * cycles such as main, game, win and back to main. Conditions are local functions that are
 * evaluated when a state is left, not while building. No entry state is set here, so the sequencer
 * needs one before it can run.
 */
using Modules.General;

namespace Modules.UiKit.FlowKit;

/// <summary>Writes the game's flow from screen to screen onto a sequencer.</summary>
public static class FlowKitBuilder
{
    const int EnoughKeys = 3;

    public static void BuildQuarrow(ISequencer sequencer)
    {
        var loader = sequencer.CreateState<LoaderState>(State.Loader, "LoaderScreen");
        var runs = sequencer.CreateState<RunsCounterState>(State.RunsCounter, "$runs");
        var main = sequencer.CreateState(State.Main, UiScreenType.Main, MakeMenu(sequencer));
        var game = sequencer.CreateState(State.Game, UiScreenType.Ingame);
        var win = sequencer.CreateState(State.ResultWin, UiScreenType.ResultUnlock, new ResultUnlockSettings { StarsReward = 2 });
        var singleChest = sequencer.CreateState(State.SingleChest, UiScreenType.SingleChest);
        var nineChest = sequencer.CreateState(State.NineChest, UiScreenType.ChestRoom);
        var roulette = sequencer.CreateState(State.Roulette, UiScreenType.Roulette, new RouletteSettings());
        var powerMeter = sequencer.CreateState(State.PowerMeter, UiScreenType.PowerMeter, new PowerMeterSettings());
        var collection = sequencer.CreateState(State.Collection, UiScreenType.Gallery, new GallerySettings());
        var freeLook = sequencer.CreateState<BuilderFreeLookState>(State.BuilderFreeLook);
        var unlock = sequencer.CreateState<BuilderUnlockState>(State.BuilderUnlock);
        var store = sequencer.CreateState(State.ItemStore, UiScreenType.ThreeItemShop, new ThreeItemShopScreenSettings());
        var rateUs = sequencer.CreateState<RateUsState>(State.RateUs);
        var settings = sequencer.CreateState(State.Settings, UiPopupType.Settings, new PopupSettingsSettings());
        // IsReturningPlayer reads the run count through this field, so it must be set before the
        // flow leaves this state.
        runs.data = DataStateService.Instance;
        rateUs.IsExclusiveUI = false;
        settings.IsExclusiveUI = false;

        // Each state tries its transitions in this order. "settings" and "builder_free_look" have none: they roll back.
        loader.GoesTo(runs);
        runs.GoesTo(roulette, IsRouletteAvailable).GoesTo(main, IsReturningPlayer).GoesTo(game);
        // A rollback entry returns to the menu through the history. Roulette and collection also
        // have transitions of their own, used when they are entered with a normal exit, as
        // roulette is after a win.
        main.GoesTo(game, Transition.ToGameplay)
            .GoesTo(roulette, Transition.ToRoulette, StateExitType.Rollback)
            .GoesTo(freeLook, Transition.ToBuilder, StateExitType.Rollback)
            .GoesTo(collection, Transition.ToShop, StateExitType.Rollback)
            .GoesTo(settings, Transition.ToSettings, StateExitType.Rollback);
        collection.GoesTo(main);
        game.GoesTo(win, Transition.ToResult);

        win.GoesTo(rateUs, IsRateUsPending).GoesTo(unlock, Transition.ToBuilderUnlock);
        rateUs.GoesTo(unlock, Transition.ToBuilderUnlock);
        // Order matters across these loops, as each appends to the lists. A win ends up with: rate
        // us, unlock, nine chests, single chest, power meter, store, roulette, main. Main comes
        // last and has no condition, so it is the final fallback.
        foreach (var state in (ReadOnlySpan<ISequencerState>)[win, rateUs, unlock])
            state.GoesTo(nineChest, HasEnoughKeys).GoesTo(singleChest).GoesTo(powerMeter);
        nineChest.GoesTo(powerMeter);
        singleChest.GoesTo(powerMeter);
        foreach (var state in (ReadOnlySpan<ISequencerState>)[win, rateUs, unlock, nineChest, singleChest, powerMeter]) state.GoesTo(store);
        foreach (var state in (ReadOnlySpan<ISequencerState>)[win, rateUs, unlock, nineChest, singleChest, powerMeter, store])
            state.GoesTo(roulette, IsRouletteAvailable).GoesTo(main);
        roulette.GoesTo(main);

        bool IsRouletteAvailable() => RouletteService.IsRouletteAvailable(roulette.Settings);
        // A count of 0 or 1 goes on to the game; from 2 the menu opens first.
        bool IsReturningPlayer() => runs.data.Get<int>(RunsCounterState.RUNS_KEY) > 1;
        // Without a statistics manager the comparison with null is false, so the nine chests are
        // passed over; 3 keys are enough, 2 are not.
        bool HasEnoughKeys() => Services.StatisticsManager?.CurrentKeysCount >= EnoughKeys;
        bool IsRateUsPending() => !RateUsSettings.Instance.WasGameRateShown;
    }

    static MainMenuSettings MakeMenu(ISequencer sequencer)
    {
        return new()
        {
            OnShopClicked = Executing(Transition.ToShop),
            OnBuilderClicked = Executing(Transition.ToBuilder),
            OnSettingsClicked = Executing(Transition.ToSettings),
            OnRouletteClicked = Executing(Transition.ToRoulette),
            OnPlayClicked = Executing(Transition.ToGameplay),
        };

        // The alias is looked up at the click, so the menu can be made before the transitions
        // exist. It must match one given to main above, or the button does nothing.
        Action Executing(string transition) => () => sequencer.ExecuteTransition(transition);
    }
}
