namespace Modules.UiKit.Builder;

/// <summary>A step that demolishes an item's placeholder building; without one it completes at once.</summary>
public class DestroyZeroBuildingSequenceStep(ItemGroup itemGroup) : BuilderSequenceStepBase
{
    public override void Run() => itemGroup.PlayZeroBuildingDestroying(FireCompletedEvent);
}
