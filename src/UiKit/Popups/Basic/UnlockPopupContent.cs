using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>
/// The template of the kit's own "Unlock" popup. The game has another popup of that type, so this one lies outside the folder
/// of popups; a host that wants it adds it to <see cref="UiPopupManager.ItemsPrefabs"/>.
/// </summary>
public sealed class UnlockPopupContent : ContentModule
{
    public const string Template = "Kit/UnlockPopup";

    public override void Register() => Assets.Register(Template,
        static () => UiItemTemplate.Popup<UiPopupUnlock>(UiPopupType.Unlock, static popup => Build(popup)).SceneObject);

    /// <summary>Fills the fields of the popup or of a subclass, which may add to the layout that is returned.</summary>
    public static RewardSheet Build(UiPopupUnlock popup)
    {
        var layout = new RewardSheet(popup);
        popup.rewardRoot = layout.ObjectRoot;
        popup.rewardImage = layout.Picture;
        popup.rewardAmountText = layout.Amount;
        popup.continueButton = layout.Continue;
        popup.particles = [layout.Confetti];
        popup.openScreenSoundSettings = new() { soundKey = "ResultScreenOpen" };
        popup.itemShownDelay = .7f;
        var animator = layout.Prize.AddComponent<Animator>(static prize =>
        {
            prize.Controller = Assets.Load<AnimatorController>("Animation/UnlockPrize");
            prize.IsUnscaled = true;
        });
        popup.screenAnimations = layout.Prize.AddComponent<ScreenAnimations>(animations => animations.screenAnimator = animator);
        return layout;
    }
}
