using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.UiKit;

namespace Foundation;

/// <summary>The common part of the message box templates: a canvas over the dimmed game, and sound and haptics on every button.</summary>
static class BoxTemplate
{
    /// <param name="build">Fills the box; its second argument is the layout area.</param>
    /// <param name="isPopup">Whether it sorts in front of full-screen boxes instead of hiding them.</param>
    public static SceneObject Make<T>(Action<T, RectTransform> build, bool isPopup = false) where T : UIMessageBox, new()
    {
        var canvas = Canvas.Make(typeof(T).Name);
        canvas.SceneObject.AddComponent<CanvasGroup>();
        Kit.Dim(canvas.Transform);
        var stage = Kit.DesignFrame(canvas.Transform);
        canvas.SceneObject.AddComponent<T>(box =>
        {
            box.IsPopup = isPopup;
            build(box, stage);
        });
        foreach (var button in canvas.GetComponentsInChildren<Button>(includeInactive: true))
        {
            button.AddComponent<ButtonSound>();
            button.AddComponent<ButtonTaptic>();
        }
        return canvas.SceneObject;
    }

    /// <summary>Adds a rig in front of the box. The height is in canvas units, the turn in degrees.</summary>
    public static Rig AddActor(Transform parent, string name, float height, float turn = 0, string? animator = null)
    {
        var actor = EngineObject.Instantiate(Assets.Load<Rig>("Rigs/" + name)!, parent);
        actor.SceneObject.DrawOverCanvas();
        actor.Transform.LocalScale = new(height);
        actor.Transform.LocalRotation = Euler.FromAngles(0, -turn, 0);
        if (animator != null) actor.GetComponent<Animator>()!.Controller = Assets.Load<AnimatorController>("Animation/" + animator);
        return actor;
    }
}
