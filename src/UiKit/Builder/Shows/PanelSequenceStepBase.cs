using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A step that announces something on a panel, until the player continues.</summary>
public abstract class PanelSequenceStepBase : BuilderSequenceStepBase
{
    NewTrophyUnlockPanel? panel;

    public override void Run()
    {
        panel = CreatePanel();
        if (panel == null)
        {
            Log.Warning($"{GetType().Name} announces nothing: the builder's screen is not open.");
            FireCompletedEvent();
            return;
        }
        panel.Continue += Panel_OnContinue;
        panel.Show();
    }

    public override void Dispose() => DisposePanel();

    /// <summary>Creates the panel; null if the builder's screen is not open.</summary>
    protected abstract NewTrophyUnlockPanel? CreatePanel();

    protected virtual void DisposePanel()
    {
        if (panel != null) EngineObject.Destroy(panel.SceneObject);
        panel = null;
    }

    void Panel_OnContinue(NewTrophyUnlockPanel sender)
    {
        sender.Continue -= Panel_OnContinue;
        sender.Hide(_ =>
        {
            DisposePanel();
            FireCompletedEvent();
        });
    }
}
