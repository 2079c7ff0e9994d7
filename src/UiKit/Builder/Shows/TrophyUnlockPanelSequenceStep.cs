/*
 * Creates and shows the trophy's panel when the step runs, then completes after the player's click
 * and the hide animation, or at once without a panel.
 */
using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A step that announces a trophy on a panel, until the player continues.</summary>
public class TrophyUnlockPanelSequenceStep(string trophyType) : BuilderSequenceStepBase
{
    NewTrophyUnlockPanel? panel;

    public override void Run()
    {
        panel = NewTrophyUnlockPanel.Create(trophyType);
        if (panel == null)
        {
            Log.Warning($"The trophy \"{trophyType}\" is not announced: the builder's screen is not open.");
            FireCompletedEvent();
            return;
        }
        panel.Continue += Panel_OnContinue;
        panel.Show();
    }

    public override void Dispose() => DisposePanel();

    protected virtual void DisposePanel()
    {
        if (panel != null) EngineObject.Destroy(panel.SceneObject);
        panel = null;
    }

    void Panel_OnContinue(NewTrophyUnlockPanel sender)
    {
        // Further clicks during the hide animation must not hide the panel or complete the step
        // again.
        sender.Continue -= Panel_OnContinue;
        sender.Hide(_ =>
        {
            // Destroyed before completion, which starts the next step inside the call.
            DisposePanel();
            FireCompletedEvent();
        });
    }
}
