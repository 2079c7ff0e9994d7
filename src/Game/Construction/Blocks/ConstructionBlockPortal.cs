using Engine;

namespace Gameplay.Construction;

/// <summary>One gate of a teleport. Every two gates of a stage are joined by <see cref="ConstructionPortalRoad"/>s.</summary>
public sealed class ConstructionBlockPortal : ConstructionBlock
{
    public enum TypeOfGates { Unknown, Inactive, Input, Output }

    [Authored] public SceneObject? SubobjectGatesInactivity, SubobjectGatesInput, SubobjectGatesOutput;

    TypeOfGates neededTypeOfGates;

    /// <summary>The state whose model is shown.</summary>
    public TypeOfGates GatesType { get; private set; }

    public override void InitSelf(ConstructionStage? stage)
    {
        base.InitSelf(stage);
        InitState();
    }

    public void SetInactive() => SetState(TypeOfGates.Inactive);

    public void SetInput() => SetState(TypeOfGates.Input);

    public void SetOutput() => SetState(TypeOfGates.Output);

    /// <summary>Takes effect in the next frame.</summary>
    public void SetState(TypeOfGates gatesType) => neededTypeOfGates = gatesType;

    public void InitState()
    {
        if (GatesType == TypeOfGates.Unknown) neededTypeOfGates = TypeOfGates.Inactive;
    }

    /// <summary>A portal stays kinematic.</summary>
    public override void EnablePhysics() { }

    protected override void OnCreated() => InitState();

    protected override void OnFrame()
    {
        if (GatesType == neededTypeOfGates) return;
        GatesType = neededTypeOfGates;
        SubobjectGatesInactivity?.SetActive(GatesType == TypeOfGates.Inactive);
        SubobjectGatesInput?.SetActive(GatesType == TypeOfGates.Input);
        SubobjectGatesOutput?.SetActive(GatesType == TypeOfGates.Output);
    }
}
