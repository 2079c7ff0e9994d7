using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>
/// Lets the Escape key click the button on its object, provided that the pointer could click it: the button accepts input and
/// nothing covers it. So one key press closes only the topmost window, and nothing behind a dialog, an ad or a fade. The next one
/// closes what that has uncovered only once it has been seen.
/// </summary>
public sealed class EscapeButton : Component
{
    static readonly PerWorld<EscapeKey> key = new(() => new());

    Button button = null!;

    protected override void OnCreated() => button = GetComponent<Button>()!;

    protected override void OnEnabled() => key.Value.Add(button);

    protected override void OnDisabled() => key.Value.Buttons.Remove(button);

    /// <summary>The key, with the active buttons that it may click.</summary>
    sealed class EscapeKey
    {
        public readonly List<Button> Buttons = [];

        readonly Reflexes reflexes = new();
        Button? opened;

        // In the input phase, so that a dialog that closes on the same key press later in the frame still covers its ground.
        public EscapeKey() => World.Current.At(FramePhase.Input, Update);

        public void Add(Button button)
        {
            Buttons.Add(button);
            opened = button;
        }

        void Update()
        {
            var target = Buttons.Find(IsClickable);
            reflexes.Watch(target?.Rect);
            if (target == null) return;
            // Who has opened a window by mistake may close it at once.
            if (target == opened) reflexes.Reach(target.Rect);
            opened = null;
            if (!Keys.IsPressed(Key.Escape) || !EventSystem.Enabled || reflexes.IsTooSoon(target.SceneObject)) return;
            var click = EventSystem.MakeEvent();
            EventSystem.Send<IPointerClick>(target.SceneObject, click, static (receiver, e) => receiver.OnPointerClick(e));
        }

        static bool IsClickable(Button button)
        {
            var center = Canvas.Of(button.Rect)!.Camera.WorldToScreen(button.Rect.WorldCenter);
            return button.AcceptsInput && EventSystem.FindReceiver<IPointerClick>(Picking.Find(center.AsVector2())) == button.SceneObject;
        }
    }
}
