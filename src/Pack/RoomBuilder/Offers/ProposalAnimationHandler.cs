/*
 * Keeps the offers, the income panel and the music in step with the pager. Initialize hides both
 * panels and starts the music; they first appear when EnableProposals is called. The start of a
 * swipe triggers the hiding, while its end, like the opening or completion of a room, selects the
 * panel anew and triggers the showing. The current room is looked up through the pager each time,
 * so no index is stored here.
 */
using Engine;
using Engine.Animation;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Follows the pager: shows the offers or the income of the current room, and plays its music.</summary>
public class ProposalAnimationHandler : Component
{
    /// <summary>
    /// Trigger names, which the controller of mainAnimator has to know.
    /// </summary>
    public const string ShowProposals = "Show", HideProposals = "Hide";

    [Authored] public Animator mainAnimator = null!;

    List<BuilderRoom> rooms = [];
    UiBuilderSwipe swipe = null!;
    List<BuilderProposeButton> uiProposalButtons = [];
    BuilderRewardProposal uiMansionRewardPropose = null!;
    IAudioSourceWrapper? musicWrapper;
    /// <summary>
    /// Key of the music chosen last, by which RefreshMusic tells whether anything has to change.
    /// </summary>
    string prevSfxKey = "";

    /// <summary>
    /// The list must follow the order of the pager's pages. An empty list already fails in
    /// Initialize, through RefreshMusic.
    /// </summary>
    BuilderRoom CurrentRoom => rooms[swipe.CurrentScreen];

    public virtual void Initialize(List<BuilderRoom> rooms, UiBuilderSwipe swipe, List<BuilderProposeButton> uiProposalButtons,
        BuilderRewardProposal uiMansionRewardPropose)
    {
        this.rooms = rooms;
        this.swipe = swipe;
        this.uiProposalButtons = uiProposalButtons;
        this.uiMansionRewardPropose = uiMansionRewardPropose;
        foreach (var room in rooms)
        {
            room.OnOpened += I_OnOpened;
            room.OnCompleted += I_OnCompleted;
        }
        swipe.OnSwipeBegin += Swipe_OnSwipeBegin;
        swipe.OnSwipeEnd += Swipe_OnSwipeEnd;

        uiMansionRewardPropose.SetEnabled(false);
        foreach (var button in uiProposalButtons) button.SetEnabled(false);
        // Forgets the earlier key, so that the same track starts again after a Deinitialize.
        prevSfxKey = "";
        RefreshMusic();
    }

    public virtual void Deinitialize()
    {
        foreach (var room in rooms)
        {
            room.OnOpened -= I_OnOpened;
            room.OnCompleted -= I_OnCompleted;
        }
        swipe.OnSwipeBegin -= Swipe_OnSwipeBegin;
        swipe.OnSwipeEnd -= Swipe_OnSwipeEnd;
        StopMusic();
        prevSfxKey = "";
    }

    public virtual void EnableProposals()
    {
        SelectProposals();
        // A trigger stays set until a transition uses it, so a Hide left over from a quick swipe
        // could otherwise play after this Show.
        mainAnimator.ResetTrigger(HideProposals);
        mainAnimator.SetTrigger(ShowProposals);
    }

    public virtual void DisableProposals()
    {
        mainAnimator.ResetTrigger(ShowProposals);
        mainAnimator.SetTrigger(HideProposals);
    }

    /// <summary>Switches on what the current room has: the offers while it is being built, its income afterwards.</summary>
    internal void SelectProposals()
    {
        var room = CurrentRoom;
        // A closed room shows neither panel, an open unfinished one the offers, and an open
        // finished one the income.
        uiMansionRewardPropose.SetEnabled(room.IsOpen && room.IsCompleted);
        foreach (var button in uiProposalButtons) button.SetEnabled(room.IsOpen && !room.IsCompleted);
        uiMansionRewardPropose.SetupRoom(swipe.CurrentScreen);
    }

    protected virtual void Swipe_OnSwipeBegin() => DisableProposals();

    protected virtual void Swipe_OnSwipeEnd()
    {
        RefreshMusic();
        if (CurrentRoom.ShouldHardScroll)
        {
            // Cleared first, so that the opening plays for one stop only. PlayOpenRoomAnimation
            // raises OnOpened, which runs I_OnOpened before this method goes on; the repeated
            // calls then find the same music key and select the same panel.
            CurrentRoom.ShouldHardScroll = false;
            CurrentRoom.PlayOpenRoomAnimation();
        }
        EnableProposals();
    }

    protected virtual void I_OnOpened()
    {
        RefreshMusic();
        EnableProposals();
    }

    /// <summary>
    /// The music can stay, since its choice depends on whether the room is open and not on its
    /// completion.
    /// </summary>
    protected virtual void I_OnCompleted() => EnableProposals();

    protected virtual void RefreshMusic()
    {
        var music = (CurrentRoom.IsOpen ? CurrentRoom.Sound : null) ?? BuilderSettingsHub.Instance.Rooms.IdleSound;
        // Lets a shared track play on without a restart, as between two closed rooms, which both
        // use the idle sound.
        if (music.key == prevSfxKey) return;
        StopMusic();
        prevSfxKey = music.key;
        if (music.key == "" || Services.SoundManager is not { } sounds) return;
        // Play is given only the key, so a sound that brings its own config is registered under
        // that key beforehand.
        if (music.config != null) sounds.AddSound(music.key, music.config);
        musicWrapper = sounds.Play(music.key);
    }

    void StopMusic()
    {
        if (!musicWrapper.IsNullOrDestroyed()) Services.SoundManager?.Stop(musicWrapper);
        musicWrapper = null;
    }
}
