using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Foundation;

/// <summary>What the player sees who comes back after a while.</summary>
static class RewardForReturnTemplate
{
    const float Seconds = 2.6f;

    public static SceneObject Make() => BoxTemplate.Make<UIMessageBoxRewardForReturnScreen>(static (box, stage) =>
    {
        Kit.Rays(stage, 1000).Rect.At(Anchors.Center, 0, 30);
        Kit.Text(stage, "WELCOME BACK!", TextStyles.Title with { Bow = .32f }, 680).Rect.At(Anchors.Top, 0, -170);
        var pig = BoxTemplate.AddActor(Kit.Group(stage, "Pig").At(Anchors.Center, -30, -250), "PigBank", 340, 12, "PigBankFed");
        Kit.Speech(stage, "I saved some coins\nfor you!", 330, 110, .35f).Rect.At(Anchors.Center, 110, 290);
        box.closeButton = Kit.MainButton(stage, "THANKS!");
        box.closeButton.Rect.At(Anchors.Bottom, 0, 210);
        box.pigAnimator = pig.GetComponent<Animator>()!;
        box.rewardingTime = Seconds;
    });
}
