/*
 * Adds coins to the piggy bank first and then lets the subclass animate them, so the stored amount
 * doesn't wait for the animation.
 */
using Engine;

namespace Gameplay;

/// <summary>Shows how full the piggy bank is.</summary>
public abstract class PiggyBankWidget : Component
{
    public void Init() => InternalInit();

    public void AddCoins(int amount, Vector3 sourcePosition)
    {
        Env.Instance.PiggyBank.AddPiggyCoins(amount);
        InternalAddCoins(amount, sourcePosition);
    }

    protected abstract void InternalInit();

    protected abstract void InternalAddCoins(int amount, Vector3 sourcePosition);
}
