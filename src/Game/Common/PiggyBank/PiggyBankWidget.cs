using Engine;
using Engine.Interface;
using Foundation;

namespace Gameplay;

/// <summary>The base of the piggy bank's widgets: a fill image that eases towards coins / capacity.</summary>
public abstract class PiggyBankWidget : Component
{
    [Authored] public Image fillImage = null!;

    readonly SmoothedValue progress = new();

    /// <summary>The fill that is shown, from 0 to 1.</summary>
    public float progressValue => progress.Shown;
    public float targetProgress => progress.Target;

    public void Init()
    {
        InternalInit();
        Refresh();
        // A refresh restarts from the previous target, so the second one snaps the fill.
        Refresh();
    }

    /// <param name="amount">Clamped to the free capacity.</param>
    /// <param name="sourcePosition">The world position that the coins fly from.</param>
    public void AddCoins(int amount, Vector3 sourcePosition)
    {
        Env.Instance.PiggyBank.AddPiggyCoins(amount);
        InternalAddCoins(amount, sourcePosition);
    }

    public virtual void Refresh()
    {
        var bank = Env.Instance.PiggyBank;
        // A capacity of 0 shows as empty.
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

    protected virtual void Update()
    {
        progress.Advance();
        fillImage.Fill = progressValue;
    }
}
