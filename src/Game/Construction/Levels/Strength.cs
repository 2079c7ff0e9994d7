namespace Gameplay.Construction;

/// <summary>How firm the joints of a stage are. There are only two settings, so that a shape gets the same verdict everywhere.</summary>
public enum Strength
{
    /// <summary>Joints give enough for a shallow crest to snap through under every rider, while a dip hangs.</summary>
    Usual,

    /// <summary>
    /// For trusses, in which the play of many joints adds up. A crest might stand here, so the road must be given:
    /// <see cref="LevelReader"/> refuses this setting where the player has ramps to lay.
    /// </summary>
    Stiff,
}

/// <summary>The physics factors that a <see cref="Strength"/> stands for.</summary>
static class StrengthExtensions
{
    /// <summary>The rider weighs the same everywhere: more than the planks, so that he decides and they don't.</summary>
    const float Load = 1.75f;

    public static void ApplyTo(this Strength strength, ConstructionStage stage)
    {
        stage.PhysicsSpringCoeff = strength == Strength.Stiff ? .25f : 1;
        stage.PhysicsDamperCoeff = strength == Strength.Stiff ? 45 : 18;
        stage.PhysicsMassCoeff = Load;
    }
}
