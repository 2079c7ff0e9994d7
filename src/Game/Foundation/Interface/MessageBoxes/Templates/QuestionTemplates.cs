/*
 * Builds the two-button question, the offer to skip a sublevel and the level collection box. Each
 * method passes BoxTemplate.Make a function that lays out a Kit.Window and stores the controls in
 * the box's fields, which the box's own code then uses. BoxTemplate adds sound and haptics to the
 * buttons after that function has run, so buttons must be created inside it. All three are popups,
 * so they hide only other popups and sort at the popup depth.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Foundation;

/// <summary>The templates of the message boxes that have a window.</summary>
static class QuestionTemplates
{
    public static SceneObject MakeTwoButtons() => BoxTemplate.Make<UIMessageBoxTwoButtons>(static (box, stage) =>
    {
        const float Width = 580, Height = 430, TextWidth = 450, TextHeight = 130, TextY = -80, AnswerX = 118;
        // The title, the text and the captions are left blank here, and the box keeps references
        // to them so that they can be set for each question. Without a close button, the window
        // itself offers only the two answers.
        var window = Kit.Window(stage, "", Width, Height, hasClose: false);
        box.caption = window.Title;
        box.text = Kit.Text(window.Sheet, "", TextStyles.Label.At(FontSizes.Large), TextWidth, TextHeight);
        box.text.Wraps = true;
        box.text.Rect.At(Anchors.Top, 0, TextY);
        // The centres are 2 * 118 = 236 apart and each button is 216 wide, which leaves a gap of
        // 20. A change to either number has to keep that gap above zero.
        box.button1 = AddAnswer(window.Sheet, Tone.Go, -AnswerX);
        box.button1Caption = box.button1.Caption();
        box.button2 = AddAnswer(window.Sheet, Tone.Water, AnswerX);
        box.button2Caption = box.button2.Caption();
    }, isPopup: true);

    public static SceneObject MakeSkip() => BoxTemplate.Make<UIMessageBoxSkipSublevelScreen>(static (box, stage) =>
    {
        const float Width = 580, Height = 670, IconSize = 96, IconY = -70, TextWidth = 460, TextHeight = 90, TextY = -172;
        const float WellWidth = 180, WellHeight = 58, WellY = -266, LevelWidth = 160;
        const float SkipWidth = 420, SkipHeight = 96, SkipY = 142, RetryWidth = 260, RetryHeight = 70, RetryY = 36;
        var window = Kit.Window(stage, "Need a hand?", Width, Height, hasClose: false);
        Kit.Icon(window.Sheet, "hand", IconSize).Rect.At(Anchors.Top, 0, IconY);
        var offer = Kit.Text(window.Sheet, "Leave this bridge to us\nand go on after it.",
            TextStyles.Label.At(FontSizes.Large), TextWidth, TextHeight);
        offer.Rect.At(Anchors.Top, 0, TextY);
        var well = Kit.Panel(window.Sheet, Surfaces.Well, WellWidth, WellHeight).Rect.At(Anchors.Top, 0, WellY);
        // The label is a child of the well and, at 160, is narrower than the well's 180, so the
        // number stays inside it.
        box.levelsLabel = Kit.Text(well, "", TextStyles.Label.At(FontSizes.XLarge), LevelWidth);
        // VideoButton returns the advertising component and not a Button, so its transform has to
        // be cast before it can be placed.
        box.buttonSkip = Widgets.VideoButton<RewardedVideoAdvertisingButton>(window.Sheet, "SKIP IT", Tone.Go, SkipWidth, SkipHeight);
        ((RectTransform)box.buttonSkip.Transform).At(Anchors.Bottom, 0, SkipY);
        box.buttonContinue = Kit.Button(window.Sheet, "Try again", Tone.Night, RetryWidth, RetryHeight);
        box.buttonContinue.Rect.At(Anchors.Bottom, 0, RetryY);
    }, isPopup: true);

    public static SceneObject MakeCollection() => BoxTemplate.Make<UIMessageBoxesCollection>(static (box, stage) =>
    {
        const float Width = 600, Height = 320, ButtonWidth = 480, ButtonHeight = 90;
        var window = Kit.Window(stage, "Levels", Width, Height);
        // This window keeps the default close button, which is why the reference may be taken as
        // not null. Passing hasClose: false here would break the next line.
        box.CloseButton = window.CloseButton!;
        box.CloseButton.AddComponent<EscapeButton>();
        box.ButtonAddLevel = Kit.Button(window.Sheet, " ", Tone.Gold, ButtonWidth, ButtonHeight);
        box.ButtonAddLevel.Rect.At(Anchors.Center, 0, 0);
        box.ButtonAddLevelCaption = box.ButtonAddLevel.Caption();
    }, isPopup: true);

    static Button AddAnswer(RectTransform sheet, Tone tone, float x)
    {
        const float Width = 216, Height = 84, Y = 52;
        var button = Kit.Button(sheet, " ", tone, Width, Height);
        button.Rect.At(Anchors.Bottom, x, Y);
        return button;
    }
}
