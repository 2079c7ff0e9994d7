/*
 * Builds the full-screen box that welcomes a player back: rays, a title, a pig bank with a speech
 * bubble and a button. It isn't marked as a popup, so it takes its turn among the full screens.
 */
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.UiKit;

namespace Foundation;

/// <summary>The template of the reward for returning.</summary>
static class RewardForReturnTemplate
{
    const float Seconds = 4;
    const float RaysSize = 1000, RaysY = 30, TitleWidth = 680, TitleY = -170, ButtonY = 210;
    const float PigX = -30, PigY = -250, PigHeight = 340, PigTurn = 12;
    const float SpeechWidth = 330, SpeechHeight = 110, SpeechTail = .35f, SpeechX = 110, SpeechY = 290;

    public static SceneObject Make() => BoxTemplate.Make<UIMessageBoxRewardForReturnScreen>(static (box, stage) =>
    {
        Kit.Rays(stage, RaysSize).Rect.At(Anchors.Center, 0, RaysY);
        Kit.Text(stage, "WELCOME BACK!", TextStyles.ArchedTitle, TitleWidth).Rect.At(Anchors.Top, 0, TitleY);
        // The group carries the position, because AddActor sets only the rig's scale and rotation.
        var pigRoot = Kit.Group(stage, "Pig").At(Anchors.Center, PigX, PigY);
        var pig = BoxTemplate.AddActor(pigRoot, "PigBank", PigHeight, PigTurn, "PigBankFed");
        Kit.Speech(stage, "I saved some coins\nfor you!", SpeechWidth, SpeechHeight, SpeechTail).Rect.At(Anchors.Center, SpeechX, SpeechY);
        box.closeButton = Kit.MainButton(stage, "THANKS!");
        box.closeButton.Rect.At(Anchors.Bottom, 0, ButtonY);
        box.closeButton.AddComponent<EscapeButton>();
        // The box sets a flag on this animator when it starts, so the "PigBankFed" controller must
        // know that flag.
        box.pigAnimator = pig.GetComponent<Animator>()!;
        // Replaces the field's default of 1, so the box closes after 4 seconds unless the button
        // is pressed first.
        box.rewardingTime = Seconds;
    });
}
