using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit.Builder;

/// <summary>The panel that announces a new trophy or its upgrade, over the builder screen.</summary>
public class NewTrophyUnlockPanel : BuilderComponent
{
    [Authored] public string? headerLabelPrefix;
    [Authored] public string headerLabelPostfix = " TROPHY", headerLabelUpgrade = "TROPHY UPGRADE";
    [Authored] public Label headerLabel = null!;
    [Authored] public Button continueButton = null!;

    ScreenAnimations screenAnimations = null!;

    public event Action<NewTrophyUnlockPanel>? Continue;

    /// <summary>Instantiates the panel on the builder screen; null if that is not the active screen.</summary>
    public static NewTrophyUnlockPanel? Create(string trophyType)
    {
        if (Services.GetService<IUiManager>()?.ScreenManager.GetActiveScreen<BuilderScreen>() is not { } screen) return null;
        var panel = Instantiate(screen.NewTrophyUnlockPanel, screen.Transform);
        // Level with the other panel, so that its shade doesn't dim the screen's counters.
        panel.Transform.SiblingIndex = screen.unlockPanel.Transform.SiblingIndex;
        panel.SceneObject.SetActive(true);
        panel.Initialize(trophyType);
        return panel;
    }

    public virtual void Initialize(string trophyType) => headerLabel.Text = Service.TrophiesService.GetLevelTrophy(trophyType) == 1
        ? headerLabelPrefix + BuilderData.Instance.GetTrophyData(trophyType)!.Title + headerLabelPostfix
        : headerLabelUpgrade;

    public void Show() => screenAnimations.Show(null);

    /// <summary>Plays the hide animation, deactivates the panel, and then calls back.</summary>
    public void Hide(Action<NewTrophyUnlockPanel>? callback) => screenAnimations.Hide(_ =>
    {
        SceneObject.SetActive(false);
        callback?.Invoke(this);
    });

    /// <summary>The receiver of an animation event; nothing has to happen then.</summary>
    public void Animator_OnItemShow_Internal() { }

    protected override void OnCreated()
    {
        screenAnimations = GetComponent<ScreenAnimations>()!;
        continueButton.Clicked += ContinueButton_OnClick;
    }

    void ContinueButton_OnClick() => Continue?.Invoke(this);
}
