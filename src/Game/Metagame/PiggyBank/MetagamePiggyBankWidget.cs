using Engine;
using Engine.Interface;
using Gameplay;

/// <summary>The lobby's piggy bank widget. It bounces and shines while full.</summary>
public sealed class MetagamePiggyBankWidget : PiggyBankWidget
{
    [Authored] public Button piggyButton = null!;
    [Authored] public UIBouncer fullPiggyBankAnimation = null!;
    [Authored] public SceneObject importantSymbolObject = null!, fxShining = null!;

    public Button PiggyButton => piggyButton;

    public override void Refresh()
    {
        base.Refresh();
        bool isFull = Env.Instance.PiggyBank.PiggyCoins >= Env.Instance.PiggyBank.MaxPiggyCoins;
        importantSymbolObject.SetActive(isFull);
        fxShining.SetActive(isFull);
        if (isFull) fullPiggyBankAnimation.Play();
        else fullPiggyBankAnimation.Stop();
    }

    protected override void InternalInit() { }
    protected override void InternalAddCoins(int amount, Vector3 sourcePosition) => Refresh();
}
