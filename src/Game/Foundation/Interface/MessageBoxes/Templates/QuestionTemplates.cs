using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Foundation;

/// <summary>What boxes with a window look like.</summary>
static class QuestionTemplates
{
    public static SceneObject MakeTwoButtons() => BoxTemplate.Make<UIMessageBoxTwoButtons>(static (box, stage) =>
    {
        var window = Kit.Window(stage, "", 580, 430, hasClose: false);
        box.caption = window.Title;
        box.text = Kit.Text(window.Sheet, "", TextStyles.Label.At(32), 450, 130);
        box.text.Wraps = true;
        box.text.Rect.At(Anchors.Top, 0, -80);
        (box.button1, box.button1Caption) = AddAnswer(window.Sheet, Tone.Go, -118);
        (box.button2, box.button2Caption) = AddAnswer(window.Sheet, Tone.Water, 118);
    }, isPopup: true);

    public static SceneObject MakeSkip() => BoxTemplate.Make<UIMessageBoxSkipSublevelScreen>(static (box, stage) =>
    {
        var window = Kit.Window(stage, "Need a hand?", 580, 670, hasClose: false);
        Kit.Icon(window.Sheet, "hand", 96).Rect.At(Anchors.Top, 0, -70);
        var offer = Kit.Text(window.Sheet, "Leave this bridge to us\nand go on after it.", TextStyles.Label.At(32), 460, 90);
        offer.Rect.At(Anchors.Top, 0, -172);
        var well = Kit.Ground(window.Sheet, Surfaces.Well, 180, 58).Rect.At(Anchors.Top, 0, -266);
        box.levelsLabel = Kit.Text(well, "", TextStyles.Label.At(36), 160);
        box.buttonSkip = Widgets.VideoButton<RewardedVideoAdvertisingButton>(window.Sheet, "SKIP IT", Tone.Go, 420, 96);
        ((RectTransform)box.buttonSkip.Transform).At(Anchors.Bottom, 0, 142);
        box.buttonContinue = Kit.Button(window.Sheet, "Try again", Tone.Night, 260, 70);
        box.buttonContinue.Rect.At(Anchors.Bottom, 0, 36);
    }, isPopup: true);

    public static SceneObject MakeCollection() => BoxTemplate.Make<UIMessageBoxesCollection>(static (box, stage) =>
    {
        var window = Kit.Window(stage, "Levels", 600, 320);
        box.CloseButton = window.CloseButton!;
        box.CloseButton.AddComponent<EscapeButton>();
        box.ButtonAddLevel = Kit.Button(window.Sheet, " ", Tone.Gold, 480, 90);
        box.ButtonAddLevel.Rect.At(Anchors.Center, 0, 0);
        box.ButtonAddLevelCaption = box.ButtonAddLevel.GetComponentInChildren<Label>(includeInactive: true)!;
    }, isPopup: true);

    static (Button, Label) AddAnswer(RectTransform sheet, Tone tone, float x)
    {
        var button = Kit.Button(sheet, " ", tone, 216, 84);
        button.Rect.At(Anchors.Bottom, x, 52);
        return (button, button.GetComponentInChildren<Label>(includeInactive: true)!);
    }
}
