using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.Builder;

/// <summary>The decor list: one <see cref="DecorCell"/> for each decor object, with at most one preview open.</summary>
public class BuilderDecorations : BuilderComponent
{
    [Authored] public DecorCell decorCell = null!;

    /// <summary>The whole list, which is shown or hidden.</summary>
    [Authored] public SceneObject decorRoot = null!;

    /// <summary>The parent of the cells, inside a scroll view.</summary>
    [Authored] public RectTransform contentRoot = null!;

    readonly List<DecorObject> decorObjects = [];
    List<DecorCell> decorCells = [];

    /// <summary>What <see cref="SetActive"/> was last asked for, which may have been before the cells existed.</summary>
    bool isRequested;

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<DecorCell> Cells => decorCells;

    /// <summary>Whether decor is offered at the player's level.</summary>
    protected bool IsAbTestEnabled => ShowState != RewardedVideoShowingAdsState.None;

    static RewardedVideoShowingAdsState ShowState => RewardedVideoPlacements.SettingsOf(RewardedVideoPlacements.BuilderDecor).showAdsState;

    /// <summary>Shows or hides the list. It stays hidden while it is empty or no decor is offered.</summary>
    public void SetActive(bool isActive)
    {
        isRequested = isActive;
        decorRoot.SetActive(isActive && decorObjects.Count > 0 && IsAbTestEnabled);
    }

    public virtual void UpdateCells(DecorObject[] objects)
    {
        contentRoot.AnchoredPosition = Vector2.Zero;
        foreach (var cell in decorCells)
        {
            cell.SceneObject.SetActive(false);              // it is destroyed only at the end of the frame
            Destroy(cell.SceneObject);
        }
        decorCells.Clear();
        decorObjects.Clear();
        var showState = ShowState;
        foreach (var decor in objects.Distinct())
        {
            var cell = Instantiate(decorCell, contentRoot);
            cell.Initialize(decor, showState);
            decorCells.Add(cell);
            decorObjects.Add(decor);
        }
        Sorting();
        Layout.Rebuild(contentRoot);                        // a tray that grows with the row would otherwise open too narrow
    }

    /// <summary>Puts objects with items left first, then the finished ones, then the locked ones.</summary>
    public virtual void Sorting()
    {
        decorCells = [.. decorCells.OrderBy(cell => cell.Status switch
        {
            DecorObjectStatus.Incomplete => 0,
            DecorObjectStatus.Complete => 1,
            _ => 2,
        })];
        foreach (var (index, cell) in decorCells.Index()) cell.Transform.SiblingIndex = index;
    }

    protected override void OnEnabled()
    {
        UpdateCells(Service.DecorService.DecorObjects);
        SetActive(isRequested);
        DecorEvents.DecorScrollRequest += DecorEvents_OnDecorScrollRequest;
        DecorEvents.PreviewOpened += ClosePreviewsExcept;
        Events.TouchEnded += BuilderEvents_OnTouchEnded;
    }

    protected override void OnDisabled()
    {
        DecorEvents.DecorScrollRequest -= DecorEvents_OnDecorScrollRequest;
        DecorEvents.PreviewOpened -= ClosePreviewsExcept;
        Events.TouchEnded -= BuilderEvents_OnTouchEnded;
    }

    void DecorEvents_OnDecorScrollRequest() => SetActive(true);

    void BuilderEvents_OnTouchEnded() => ClosePreviewsExcept(null);

    void ClosePreviewsExcept(DecorCell? openedCell)
    {
        foreach (var cell in decorCells) if (cell != openedCell && cell.IsPreviewing) cell.ClosePreview();
    }
}
