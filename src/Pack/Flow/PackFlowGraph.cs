using Modules.General;

namespace Modules.UiKit.FlowKit;

/// <summary>Adds the pack's graph to <see cref="FlowKitBuilder"/>. It stands here because one guard asks the pack's room builder.</summary>
public static class PackFlowGraph
{
    /// <summary>The level at which the result leads to the roulette.</summary>
    const int RouletteLevel = 2;

    extension(FlowKitBuilder)
    {
        /// <summary>
        /// Writes the pack's flow onto a sequencer. The host gives the states the settings of the screens that it registers, supplies
        /// or skips "Result", "VipShop" and "Lottery", and runs the sequencer.
        /// </summary>
        public static void BuildTessel(ISequencer sequencer)
        {
            var loader = sequencer.CreateState<LoaderState>(State.Loader, "LoaderScreen");
            var runs = sequencer.CreateState<RunsCounterState>(State.RunsCounter, "$runs");
            var roulette = sequencer.CreateState(State.Roulette, UiPopupType.RoulettePopup, new RouletteSettings());
            var main = sequencer.CreateState(State.Main, UiScreenType.Main, new MainMenuSettings());
            var rateUs = sequencer.CreateState<RateUsState>(State.RateUs);
            var settings = sequencer.CreateState(State.Settings, UiPopupType.Settings, new PopupSettingsSettings());
            var game = sequencer.CreateState(State.Game, UiScreenType.Ingame);
            var collection = sequencer.CreateState(State.Collection, UiScreenType.Collections);
            var freeLook = sequencer.CreateState(State.BuilderFreeLook, UiScreenType.Builder2D);
            var unlock = sequencer.CreateState(State.BuilderUnlock, UiScreenType.Builder2D);
            var lose = sequencer.CreateState(State.Lose, UiScreenType.Lose);
            var win = sequencer.CreateState(State.ResultWin, UiScreenType.Result, new ResultUnlockSettings());
            sequencer.CreateState(State.SingleChest, UiScreenType.SingleChest);
            sequencer.CreateState(State.NineChest, UiScreenType.ChestRoom);
            var vipShop = sequencer.CreateState(State.VipShop, UiScreenType.VipShop);
            var lottery = sequencer.CreateState(State.Lottery, UiScreenType.Lottery);
            var powerMeter = sequencer.CreateState(State.PowerMeter, UiPopupType.PowerMeter);
            var store = sequencer.CreateState(State.ItemStore, UiScreenType.ThreeItemShop);
            runs.data = DataStateService.Instance;
            rateUs.IsExclusiveUI = false;
            settings.IsExclusiveUI = false;

            // Each state tries its transitions in this order.
            loader.GoesTo(runs);
            runs.GoesTo(roulette, IsRouletteAvailable).GoesTo(main);
            roulette.GoesTo(main);
            main.GoesTo(game, Transition.ToGameplay)
                .GoesTo(roulette, Transition.ToRoulette, StateExitType.Rollback)
                .GoesTo(collection, Transition.ToCollection, StateExitType.Rollback);
            main.MakeTransition(settings).SetAlias(Transition.ToSettings).SetShouldSuspendState(true);
            main.GoesTo(freeLook, Transition.ToBuilder, StateExitType.Rollback);

            game.GoesTo(unlock, Transition.ToBuilderUnlock, CanBuild);
            Chain([game, unlock], [(vipShop, Transition.ToVipShop), (lottery, Transition.ToLottery), (store, Transition.ToShop),
                (powerMeter, Transition.ToPowerMeter), (win, Transition.ToResult)]);
            game.GoesTo(lose, Transition.ToLose);
            game.MakeTransition(rateUs).SetAlias(Transition.ToRateUs).SetShouldSuspendState(true);
            lose.GoesTo(game);
            win.GoesTo(roulette, () => Services.StatisticsManager?.CurrentLevelNumber == RouletteLevel && IsRouletteAvailable())
                .GoesTo(main);

            bool IsRouletteAvailable() => RouletteService.IsRouletteAvailable(roulette.Settings);
        }
    }

    /// <summary>Lets the entries lead to every link of a chain, and each link to all that come after it.</summary>
    static void Chain(List<ISequencerState> entries, (ISequencerState State, string Alias)[] links)
    {
        foreach (var (link, alias) in links)
        {
            foreach (var earlier in entries) earlier.GoesTo(link, alias);
            entries.Add(link);
        }
    }

    static bool CanBuild() => Services.GetService<Tessel.Builder.IBuilderService>()?.Proposal.CanBuild() == true;
}
