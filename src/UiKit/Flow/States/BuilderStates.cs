using Modules.UiKit.Builder;

namespace Modules.UiKit.FlowKit;

/// <summary>A state that hands the screen to the decor builder, and closes when that exits.</summary>
public abstract class BuilderState : SequencerState
{
    public override void OnEnter()
    {
        base.OnEnter();
        if (BuilderService.Service is not { } builder)
        {
            CloseState();
            return;
        }
        builder.Initialize((IBuilderSettings?)Settings);
        builder.Events.OnExit += CloseState;
        Open(builder);
    }

    public override void OnExit()
    {
        if (BuilderService.Service is { } builder) builder.Events.OnExit -= CloseState;
        base.OnExit();
    }

    protected abstract void Open(IBuilderService builder);
}

/// <summary>Opens the builder's free look.</summary>
public sealed class BuilderFreeLookState : BuilderState
{
    protected override void Open(IBuilderService builder) => builder.StartFreeLook(false);
}

/// <summary>Shows what can be built now; closes at once if there is nothing.</summary>
public sealed class BuilderUnlockState : BuilderState
{
    protected override void Open(IBuilderService builder)
    {
        if (!builder.TryShowUnlock()) CloseState();
    }
}
