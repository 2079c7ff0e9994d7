using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace UiKit.Tests.Core;

public sealed class TemplateCheckTests : WorldTest
{
    static readonly (Action<Quiz> Make, string Message)[] mistakes =
    [
        (quiz => quiz.forgotten = quiz.answer, "Quiz.forgotten: It refers to an object of the template"),
        (quiz => quiz.answer = null!, "Quiz.answer: It is null"),
        (quiz => quiz.answer.Clicked += () => { }, "Button.Clicked: Copies don't get"),
        (quiz => UiItemTemplate.AddSound(quiz.answer, "Kazoo"), "UiSoundPlayer.presetId: There is no sound preset \"Kazoo\""),
        (quiz => quiz.AddComponent<Image>().Icon = "unicorn", "Image.Icon: There is no icon \"unicorn\""),
        (quiz => UiItemTemplate.AddPop(quiz, quiz.answer.Rect, Kit.Dim(quiz.Transform)), "PopTransition.window: Escape doesn't close it"),
    ];

    [Fact]
    public void EachMistakeIsNamedWithItsPlace()
    {
        foreach (var (index, mistake) in mistakes.Index())
            UiItemTemplate.RegisterPopup<Quiz>($"Quiz{index}", quiz =>
            {
                quiz.answer = Kit.Button(quiz.Transform, "Yes", Tone.Go, 200, 80);
                mistake.Make(quiz);
            });

        var problems = ContentCheck.Run().Problems;

        foreach (var (index, mistake) in mistakes.Index())
            Assert.Contains(mistake.Message, Assert.Single(problems, problem => problem.Contains($"Popups/Quiz{index}: Quiz{index}")));
        Assert.Single(problems, problem => problem.Contains($"{nameof(Quiz)}.{nameof(Quiz.Reopen)}: It shows \"Qiuz\""));
        // The rest of the content needs the game, which these tests don't load.
        TakeErrors();
    }

    sealed class Quiz : UiPopup
    {
        [Authored] public Button answer = null!;
        [Authored] public Label? optionalHint;
        public Button? forgotten;

        public static void Reopen(IUiManager? ui) => ui?.Show("Qiuz", new PopupPauseSettings(), null);
    }
}
