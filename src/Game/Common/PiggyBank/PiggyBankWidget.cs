using Engine;
using Engine.Interface;
using Foundation;

namespace Gameplay;

/// <summary>Shows how full the piggy bank is. The picture runs after the real amount.</summary>
public abstract class PiggyBankWidget : Component
{
    [Authored] public Image fillImage = null!;

    readonly SmoothedValue progress = new();

    public void Init()
    {
        InternalInit();
        Refresh();
        // The second time it starts where it ends.
        Refresh();
    }

    /// <param name="amount">Those that find no room any more are lost.</param>
    /// <param name="sourcePosition">Where they come from, in the world.</param>
    public void AddCoins(int amount, Vector3 sourcePosition)
    {
        Env.Instance.PiggyBank.AddPiggyCoins(amount);
        InternalAddCoins(amount, sourcePosition);
    }

    public virtual void Refresh()
    {
        var bank = Env.Instance.PiggyBank;
        // One without any room looks empty.
        SetProgress(bank.MaxPiggyCoins > 0 ? (float)bank.PiggyCoins / bank.MaxPiggyCoins : 0);
    }

    public void SetProgress(float value)
    {
        progress.Set(value);
        Update();
    }

    protected abstract void InternalInit();

    protected abstract void InternalAddCoins(int amount, Vector3 sourcePosition);

    protected override void OnFrame() => Update();

    void Update()
    {
        progress.Advance();
        fillImage.Fill = progress.Shown;
    }
}
