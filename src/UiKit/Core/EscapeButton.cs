using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>
/// Lets the Escape key click the button on its object, provided that the pointer could click it: the button accepts input and
/// nothing covers it. So one key press closes only the topmost window, and nothing behind a dialog, an ad or a fade.
/// </summary>
public sealed class EscapeButton : Component
{
    static readonly PerWorld<List<Button>> activeButtons = new(static () =>
    {
        // In the input phase, so that a dialog that closes on the same key press later in the frame still covers its ground.
        World.Current.At(FramePhase.Input, ClickOnEscape);
        return [];
    });

    Button button = null!;

    protected override void OnCreated() => button = GetComponent<Button>()!;

    protected override void OnEnabled() => activeButtons.Value.Add(button);

    protected override void OnDisabled() => activeButtons.Value.Remove(button);

    static void ClickOnEscape()
    {
        if (!Keys.IsPressed(Key.Escape) || !EventSystem.Enabled || activeButtons.Value.Find(IsClickable) is not { } target) return;
        EventSystem.Send<IPointerClick>(target.SceneObject, EventSystem.MakeEvent(), static (receiver, e) => receiver.OnPointerClick(e));
    }

    static bool IsClickable(Button button)
    {
        var center = Canvas.Of(button.Rect)!.Camera.WorldToScreen(button.Rect.WorldCenter);
        return button.AcceptsInput && EventSystem.FindReceiver<IPointerClick>(Picking.Find(center.AsVector2())) == button.SceneObject;
    }
}
