namespace Modules.UiKit.Builder;

/// <summary>A step that waits until the player has unlocked any item.</summary>
public class WaitForItemUnlockSequenceStep : BuilderSequenceStepBase
{
    public override void Run() => Events.ItemUnlocked += BuilderEvents_OnItemUnlocked;

    public override void Dispose() => Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;

    void BuilderEvents_OnItemUnlocked(BuilderEvents.ItemUnlockInfo info)
    {
        Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;
        FireCompletedEvent();
    }
}
