using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The visual states of a button: lit under the mouse, sunk while pressed, and grey while its control is disabled.</summary>
public sealed class ButtonFeedback : Component
{
    const float Resting = 10;

    float sincePressed = Resting, sinceReleased = Resting;
    bool isDown;

    [Authored] public Control? Control { get; set; }

    [Authored] public BlockFace? Face { get; set; }

    /// <summary>The label on the face, which is greyed out while disabled; or null.</summary>
    [Authored] public Label? Label { get; set; }

    [Authored] public Graphic? Icon { get; set; }

    /// <summary>Whether the press animation is suppressed; the control still works.</summary>
    public bool IgnoresPresses { get; set; }

    protected override void OnEnabled()
    {
        isDown = false;
        sincePressed = Resting;
        sinceReleased = Resting;
        if (Face == null) return;
        Face.Press = 0;
        Face.Highlight = 0;
        ShowWhetherOff();
    }

    protected override void OnFrame()
    {
        if (Control == null || Face == null) return;
        ShowWhetherOff();
        Face.Highlight = Motion.Hover(Face.Highlight, Control.IsHovered && Control.AcceptsInput && !Pointers.Primary.IsTouch);
        if (Control.IsPressed && !isDown && !IgnoresPresses)
        {
            isDown = true;
            sincePressed = 0;
            sinceReleased = -1;
        }
        if (!isDown && sinceReleased >= Motion.ReleaseTime) return;
        if (isDown)
        {
            // A tap sinks all the way as well, however short.
            sincePressed += Time.UnscaledDelta;
            if (!Control.IsPressed && sincePressed >= Motion.PressTime)
            {
                isDown = false;
                sinceReleased = 0;
            }
        }
        else sinceReleased += Time.UnscaledDelta;
        Face.Press = Motion.Press(sincePressed, sinceReleased);
    }

    void ShowWhetherOff()
    {
        // A control that is only blocked by its group during an animation keeps its colours.
        bool isOff = !Control!.Interactable;
        if (Face!.IsOff == isOff) return;
        Face.IsOff = isOff;
        if (Label != null) Label.Style = (isOff ? TextStyles.ButtonOff : TextStyles.Button).At(Label.FontSize);
        if (Icon != null) Icon.Alpha = isOff ? .55f : 1;
    }
}
