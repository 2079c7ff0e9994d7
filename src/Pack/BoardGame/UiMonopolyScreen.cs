using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using static Modules.UiKit.FlowKit.Tessel.MonopolyCharacter;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The board game: a roll moves the hero along a loop of cells, each of which pays, and full laps earn larger rewards. Every move is
/// counted and paid in one frame, when its hop begins; the moves that a throw still owes are saved, so none is lost with the game.
/// </summary>
public class UiMonopolyScreen : UiScreen
{
    const string PoolMetaKey = "monopolyScreen", PendingMovesKey = "board_pending_moves", ResetHintTrigger = "ResetTimer";

    /// <summary>In seconds: from the throw to the first hop, between two hops, and after a hop that ends a lap.</summary>
    [Authored] public float characterStartMoveDelay, delayBetweenSteps, delayBetweenStepsNewLaps;

    /// <summary>In seconds: before the next automatic throw, and before the last lap reward is presented.</summary>
    [Authored] public float autoRolldelays, lastRewardApplyDelay;
    [Authored] public Button closeButton = null!, rollButton = null!, purchaseRollCurrencyButton = null!;
    [Authored] public UiCurrencyHud uiCurrencyHud = null!;
    [Authored] public MonopolyRvButtonWithTimer rvButtonWithTimer = null!;
    [Authored] public Label rollCurrencyForPurchaseAmountText = null!, PurchasePriceText = null!, rollCurrencyAmountText = null!;
    [Authored] public MonopolyAutoRollSwitcher autoRollSwitcher = null!;
    [Authored] public MonopolyLapsElement[] lapsRewards = [];
    [Authored] public MonopolyDie die = null!;
    [Authored] public RandomExtentions.DropWeight[] rollDropWeight = [];
    [Authored] public Particles rollButtonRootEffect = null!, lapFinishRootEffect = null!;
    [Authored] public MonopolyEventTimer eventTimer = null!;
    [Authored] public MonopolyLapsBar monopolyLapsBar = null!;
    [Authored] public Animator screenAnimator = null!, tutorialAnimator = null!;
    [Authored] public MonopolyRollResultAnnouncer rollResultAnnouncer = null!;

    /// <summary>The cells in the order of the board: a square loop with the corners 0, 4, 8 and 12.</summary>
    [Authored] public MonopolyDeskElement[] elements = [];
    [Authored] public SoundSettings characterJumpSound = new(), lapFinishSound = new(), diceThrowSound = new(), openScreenSound = new();
    [Authored] public UiSoundPlayer vibrationOnCharacterJump = null!, vibrationOnCharacterLastStep = null!;
    [Authored] public MonopolyCharacter character = null!;

    IMonopolySettings settings = null!;
    List<Reward> deskReward = [];
    MonopolyDeskElement lastWinDeskElement = null!;
    bool isMovementActive, isAutoRollEnabled;

    public bool IsPlayerRollAvailable => settings.GetRollCurrency() > 0;

    /// <summary>Whether a throw, or a chain of automatic ones, is being played out.</summary>
    public bool IsMovementActive => isMovementActive;

    int Position => settings.GetMonopolyCharacterPositionOnBoard();
    int CurrentCell => Position % deskReward.Count;
    int Laps => Position / settings.GetMovesAmountInOneLap();

    /// <summary>The moves of the last throw that have not been made. A damaged value is clamped to one lap.</summary>
    int PendingMoves
    {
        get => Math.Clamp(DataStateService.Instance.Get<int>(PendingMovesKey), 0, elements.Length);
        set => DataStateService.Instance.Set(PendingMovesKey, value);
    }

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IMonopolySettings)screenSettings!;
        isMovementActive = false;
        SetMainReward();
        SetDeskReward();
        InitializeButtons();
        rollCurrencyForPurchaseAmountText.Text = settings.RollCurrencyAmountForPurchase.ToString();
        PurchasePriceText.Text = settings.RollCurrencyPurchasePrice.ToString();
        RefreshRollLabel();
        RefreshButtonsUi();
        character.Initialize();
        die.ToggleVisibility(false);
        rollResultAnnouncer.Initialize();
        monopolyLapsBar.Initialize();
        int maxLaps = settings.GetMaxLapsAmountForReward();
        monopolyLapsBar.PlayAnimation(Math.Min(Laps, maxLaps), maxLaps, isImmediately: false);
        autoRollSwitcher.Initialize();
        autoRollSwitcher.SetEnabled(isAutoRollEnabled);
        RefreshVisual();
        openScreenSound.Play();
        MonopolyService.TryResetMonopolyEventServiceState();
        eventTimer.UpdateMonopolyEventTimer();
    }

    /// <summary>For each lap reward, whether a move counter has earned it.</summary>
    public bool[] CollectedLapsReward(int position) =>
        [.. settings.LapsAmountForReward.Select(laps => position / settings.GetMovesAmountInOneLap() >= laps)];

    /// <summary>Throws the die, if the player has a roll and the last throw's moves have been made.</summary>
    public void PerfomPlayerRoll()
    {
        if (!IsPlayerRollAvailable || PendingMoves > 0) return;
        settings.OnMadeRoll();
        int number = RandomExtentions.RandomWeight(rollDropWeight);
        BeginMovement(number);
        RefreshRollLabel();
        die.ToggleVisibility(true);
        die.SetSideOnTop(number);
        die.PlayHideAnimation();
        rollResultAnnouncer.ShowNumber(number);
        rollButtonRootEffect.Play();
        diceThrowSound.Play();
    }

    public void RefreshButtonsUi()
    {
        ShowControls(IsPlayerRollAvailable, !IsPlayerRollAvailable);
        tutorialAnimator.SceneObject.SetActive(IsPlayerRollAvailable);
        if (isMovementActive) tutorialAnimator.SetTrigger(ResetHintTrigger);
    }

    /// <summary>Animates from the offers to the roll button, if there are rolls.</summary>
    public void SwitchToFreeButton()
    {
        if (!IsPlayerRollAvailable) return;
        ShowControls(true, true);
        UpdateHint();
        screenAnimator.SetTrigger("ChangeRollButtonsFromFree");
    }

    /// <summary>Animates from the roll button to the offers, if there are no rolls.</summary>
    public void SwitchFromFreeButton()
    {
        if (IsPlayerRollAvailable) return;
        ShowControls(true, true);
        screenAnimator.SetTrigger("ChangeRollButtonsToFree");
    }

    public void RefreshVisual()
    {
        foreach (var cell in elements) cell.RefreshVisual();
        foreach (var element in lapsRewards) element.RefreshVisual();
    }

    public void EnableAutoRoll() => SetAutoRoll(true);

    public void DisableAutoRoll() => SetAutoRoll(false);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var element in lapsRewards) element.UpdateIdleEffectAppearance();
    }

    protected override void OnShown()
    {
        base.OnShown();
        // The game was closed during a throw.
        if (PendingMoves > 0) BeginMovement(PendingMoves);
    }

    protected override void OnHide()
    {
        // The event may be over by the next opening, so a throw that is cut short is paid now.
        CancelMovement();
        while (PendingMoves > 0) MakeMove();
        base.OnHide();
    }

    protected override void OnDisabled()
    {
        CancelMovement();
        rollResultAnnouncer.Deinitialize();
        deskReward = [];
        foreach (var cell in elements)
        {
            cell.Deinitialize();
            cell.announcer.Deinitialize();
        }
        foreach (var element in lapsRewards) element.Deinitialize();
        DeinitializeButtons();
        autoRollSwitcher.Deinitialize();
        monopolyLapsBar.Deinitialize();
        base.OnDisabled();
    }

    static JumpDirection DirectionOnto(int cell) => cell switch
    {
        0 or >= 13 and <= 16 => JumpDirection.Vectical,
        >= 1 and <= 4 or >= 9 and <= 12 => JumpDirection.Horizontal,
        _ => JumpDirection.None,
    };

    /// <summary>The pool reserves one item for each key, so every lap item after the first has a key of its own.</summary>
    string MetaKeyOf(int lapReward) =>
        settings.LapsRewardsType.IndexOf(RewardType.Content) == lapReward ? PoolMetaKey : PoolMetaKey + lapReward;

    void SetMainReward()
    {
        bool[] collected = CollectedLapsReward(Position);
        var draw = new RewardDraw(skipReserved: false, shouldReserve: true);
        foreach (var (index, element) in lapsRewards.Index())
        {
            var kind = settings.LapsRewardsType[index];
            var item = kind != RewardType.Content ? null
                : collected[index] ? RewardPresentation.WonAt(MetaKeyOf(index))
                : draw.Next(MetaKeyOf(index), settings.GetLapsRewardPoolLists(index));
            if (kind is RewardType.Currency or RewardType.Content) element.SetupReward(item ?? settings.CurrencyLapsReawards[index]);
            element.SetLapsesInfo(settings.LapsAmountForReward[index]);
            element.SetClaimed(collected[index], isImmediately: true);
        }
    }

    void SetDeskReward()
    {
        deskReward = settings.ReawardsOnBoard;
        foreach (var (index, (cell, reward)) in elements.Zip(deskReward).Index())
        {
            cell.SetupReward(reward);
            cell.InitializeRewardInAnnouncer();
            cell.SetClaimed(index <= CurrentCell, isImmediately: true);
            cell.PlayBumpAnimation(index == CurrentCell, isImmediately: true);
        }
        lastWinDeskElement = elements[CurrentCell];
        character.MoveToPosition(lastWinDeskElement.Position, JumpDirection.None, null, isImmediately: true);
    }

    void InitializeButtons()
    {
        rvButtonWithTimer.Initialize(settings, RvButton_OnVideoShown);
        rollButton.Clicked += RollButton_OnClick;
        closeButton.Clicked += CloseButton_OnClick;
        purchaseRollCurrencyButton.Clicked += PurchaseButton_OnClick;
        autoRollSwitcher.InitializeAutoRollButtons(EnableAutoRoll, DisableAutoRoll);
    }

    void DeinitializeButtons()
    {
        rvButtonWithTimer.Deinitialize();
        rollButton.Clicked -= RollButton_OnClick;
        closeButton.Clicked -= CloseButton_OnClick;
        purchaseRollCurrencyButton.Clicked -= PurchaseButton_OnClick;
        autoRollSwitcher.DeinitializeAutoRollButtons(EnableAutoRoll, DisableAutoRoll);
    }

    /// <summary>Saves the moves, detaches every control but the switch, and starts the hops after the start delay.</summary>
    void BeginMovement(int moves)
    {
        PendingMoves = moves;
        isMovementActive = true;
        DeinitializeButtons();
        autoRollSwitcher.InitializeAutoRollButtons(EnableAutoRoll, DisableAutoRoll);
        this.CallAfter(characterStartMoveDelay, () => PerfomDeskMoves(moves, Throw_OnFinished));
    }

    void EndMovement()
    {
        isMovementActive = false;
        DeinitializeButtons();
        InitializeButtons();
        UpdateHint();
        // After a resumed throw the offers may show although a cell has just paid rolls.
        if (rollButton.SceneObject.ActiveSelf) SwitchFromFreeButton();
        else SwitchToFreeButton();
    }

    void CancelMovement()
    {
        Tweens.Kill(this);
        Scheduler.Instance.UnscheduleAllMethodForTarget(this);
        character.Deinitialize();
    }

    void PerfomDeskMoves(int movesCount, Action callback)
    {
        int hops = 0;
        character.PlayStartJumpAnimation();
        Hop();

        void Hop() => PerfomIncrementDeskMove(isLap =>
        {
            if (++hops < movesCount)
            {
                Scheduler.Instance.CallMethodWithDelay(this, Hop, isLap ? delayBetweenStepsNewLaps : delayBetweenSteps);
                return;
            }
            vibrationOnCharacterLastStep.Play();
            RefreshVisual();
            character.PlayFinishJumpAnimation();
            callback();
        });
    }

    /// <param name="callback">Called on landing, with whether the hop has ended a lap.</param>
    void PerfomIncrementDeskMove(Action<bool> callback)
    {
        MakeMove();
        int cell = CurrentCell;
        lastWinDeskElement.PlayBumpAnimation(false, isImmediately: false);
        lastWinDeskElement = elements[cell];
        lastWinDeskElement.PlayBumpAnimation(true, isImmediately: false);
        characterJumpSound.Play();
        character.MoveToPosition(lastWinDeskElement.Position, DirectionOnto(cell), () =>
        {
            ShowLanding(cell);
            callback(cell == 0);
        }, isImmediately: false);
    }

    /// <summary>All that one move changes in the save: the counter, the cell's reward, and the lap rewards that it completes.</summary>
    void MakeMove()
    {
        bool[] before = CollectedLapsReward(Position);
        PendingMoves--;
        settings.IncreaseCharacterPositionOnBorad();
        uiCurrencyHud.GrantUnseen(deskReward[CurrentCell], settings.OnGetCurrencyReaward);

        bool[] collected = CollectedLapsReward(Position);
        for (int i = 0; i < Math.Min(collected.Length, lapsRewards.Length); i++)
        {
            if (before[i] || !collected[i] || lapsRewards[i].RewardData is not { } reward) continue;
            if (i == collected.Length - 1) MonopolyService.AreAllMainRewardsReceived = true;
            if (settings.LapsRewardsType[i] == RewardType.Content) RewardPresentation.NoteWonAt(MetaKeyOf(i), reward);
            if (reward.Type == RewardType.Content) DisableAutoRoll();
            uiCurrencyHud.GrantUnseen(reward, settings.OnGetCurrencyReaward);
        }
    }

    void ShowLanding(int cell)
    {
        if (cell == 0) ShowNewLap();
        elements[cell].SetClaimed(true, isImmediately: false);
        elements[cell].PlayStepEffect();
        uiCurrencyHud.Release(deskReward[cell].Id, deskReward[cell].Amount);
        RefreshRollLabel();
        vibrationOnCharacterJump.Play();

        bool[] collected = CollectedLapsReward(Position);
        foreach (var (index, (element, isCollected)) in lapsRewards.Zip(collected).Index())
        {
            if (element.IsClaimed || !isCollected) continue;
            element.SetClaimed(true, isImmediately: false);
            element.ShowWinEffect();
            this.CallAfter(index == collected.Length - 1 ? lastRewardApplyDelay : 0, () => PresentLapReward(element));
        }
    }

    void ShowNewLap()
    {
        foreach (var cell in elements.Skip(1)) cell.SetClaimed(false, isImmediately: false);
        int maxLaps = settings.GetMaxLapsAmountForReward();
        if (maxLaps >= Laps) monopolyLapsBar.PlayAnimation(Laps, maxLaps, isImmediately: false);
        lapFinishSound.Play();
        lapFinishRootEffect.Play();
    }

    void PresentLapReward(MonopolyLapsElement element)
    {
        if (element.RewardData is not { } reward) return;
        uiCurrencyHud.Present(reward, element.Transform.Position, () =>
        {
            if (reward.Type == RewardType.Content && MonopolyService.AreAllMainRewardsReceived) CloseItself();
        });
    }

    void Throw_OnFinished()
    {
        die.PlayRollAnimation();
        if (!isAutoRollEnabled || !IsPlayerRollAvailable)
        {
            EndMovement();
            return;
        }
        this.CallAfter(autoRolldelays, () =>
        {
            // The switch stays usable during the wait.
            if (isAutoRollEnabled && IsPlayerRollAvailable) PerfomPlayerRoll();
            else EndMovement();
        });
    }

    void SetAutoRoll(bool isEnabled)
    {
        isAutoRollEnabled = isEnabled;
        autoRollSwitcher.SetEnabled(isEnabled);
        UpdateHint();
    }

    void UpdateHint() => tutorialAnimator.SceneObject.SetActive(!(isMovementActive && isAutoRollEnabled));

    void ShowControls(bool rolling, bool offers)
    {
        rollButton.SceneObject.SetActive(rolling);
        autoRollSwitcher.SceneObject.SetActive(rolling);
        rvButtonWithTimer.ToggleVisibility(offers);
        purchaseRollCurrencyButton.SceneObject.SetActive(offers);
    }

    void RefreshRollLabel() => rollCurrencyAmountText.Text = settings.GetRollCurrency().ToString();

    void RollButton_OnClick()
    {
        PerfomPlayerRoll();
        tutorialAnimator.SetTrigger(ResetHintTrigger);
        UpdateHint();
    }

    void CloseButton_OnClick()
    {
        DeinitializeButtons();
        CloseItself();
    }

    void PurchaseButton_OnClick()
    {
        if (!settings.IsPurchasePossible())
        {
            UiManager?.Show(UiPopupType.NotEnoughMoney, null, null);
            return;
        }
        // The video's button is about to leave, and must not start a video that it was still waiting for.
        rvButtonWithTimer.rollCurrencyRvButton.ResetButtonCondition();
        settings.OnBoughtMainCurrency();
        RefreshRollLabel();
        SwitchToFreeButton();
    }

    void RvButton_OnVideoShown(AdActionResultType result)
    {
        if (result != AdActionResultType.Success) return;
        settings.OnWatchedAddForFreeRollCurrency();
        settings.OnLookedRv();
        RefreshRollLabel();
        SwitchToFreeButton();
        rvButtonWithTimer.StartRvButtonCooldown();
    }
}
