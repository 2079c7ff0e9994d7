using Engine;
using Foundation;

namespace Metagame;

/// <summary>The template of the piggy bank's message box.</summary>
sealed class PiggyBankContent : ContentModule
{
    public override void Register() => Assets.Register(InterfaceContent.Boxes + "PiggyBank", PiggyBankTemplate.Make);
}
