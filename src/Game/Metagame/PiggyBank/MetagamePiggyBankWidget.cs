using Engine;
using Engine.Interface;
using Gameplay;

/// <summary>The pig in the lobby. A full one hops and shines until it is opened.</summary>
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
        fullPiggyBankAnimation.Enabled = isFull;
        if (!isFull) fullPiggyBankAnimation.Transform.LocalScale = Vector3.One;
    }

    protected override void InternalInit() { }
    protected override void InternalAddCoins(int amount, Vector3 sourcePosition) => Refresh();
}
