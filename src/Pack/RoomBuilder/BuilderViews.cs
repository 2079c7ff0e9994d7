using Engine;
using Engine.Animation;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Helpers that the room builder's views share.</summary>
static class BuilderViews
{
    /// <summary>Plays an effect once at the origin of a parent.</summary>
    public static void PlayAt(this IEffectService effects, string effectName, Transform parent) =>
        effects.PlaySystemOnce(effectName, Vector3.Zero, Quaternion.Identity, parent, TransformMode.Local);

    /// <summary>Takes the price if the player has it.</summary>
    public static bool TrySpend(this IBuilderCurrency currency, string currencyKey, float price)
    {
        if (currency.GetCurrency(currencyKey) < price) return false;
        currency.AddCurrency(currencyKey, -price);
        return true;
    }

    public static void ShowNotEnoughMoney() => Services.GetRequiredService<IUiManager>().Show(UiPopupType.NotEnoughMoney, null, null);

    /// <summary>Sets one of several triggers that exclude each other, so that the last one set in a frame wins.</summary>
    public static void SetOnlyTrigger(this Animator animator, int trigger, params ReadOnlySpan<int> others)
    {
        foreach (int other in others) animator.ResetTrigger(other);
        animator.SetTrigger(trigger);
    }
}
