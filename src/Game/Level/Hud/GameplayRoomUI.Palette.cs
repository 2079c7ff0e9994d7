using Engine;
using Gameplay;
using Gameplay.Construction;

// The block palette.
public sealed partial class GameplayRoomUI
{
    [Authored] public BlocksScroll blocksScroll = null!;

    float? defaultScrollerPosition;

    public void SetAvailableBlocks(List<AvailableBlocksInfo> blocks)
    {
        bool usesOldIcons = Env.Instance.ABTestData.useOldConnections;
        var items = blocks.ConvertAll(entry => new BlockObjectItem(entry.Block.ID, entry.Count, IconOf(entry.Block)));
        blocksScroll.Init(items, BlockStartDragging);
        blocksScroll.SceneObject.SetActive(CurrentState == GameplayRoomState.State.Building);

        Engine.Rendering.Sprite? IconOf(ConstructionBlock block) => usesOldIcons && block.OldIcon != null ? block.OldIcon : block.Icon;
    }

    /// <param name="counts">The counts by block id.</param>
    /// <param name="withAnimation">Whether cards grow and shrink instead of switching.</param>
    public void SetAvailableBlocksCount(Dictionary<string, int> counts, bool withAnimation)
    {
        foreach (var (id, count) in counts) blocksScroll.SetCount(id, count, withAnimation);
    }

    public void ChangeAvailableBlocksCount(string blockID, int delta, bool withAnimation) =>
        blocksScroll.SetCount(blockID, blocksScroll.GetCount(blockID) + delta, withAnimation);

    public void BlockStartDragging(object item)
    {
        isBlockDragging = true;
        Controller.FinishTutorial(ConstructionTutorial.TutorialKind.Place);
        Controller.FinishTutorial(ConstructionTutorial.TutorialKind.Remove);
        Env.Instance.Sound.PartSelect.Play();
        Controller.Construction!.CreateDraggedBlock((string)item, id =>
        {
            ChangeAvailableBlocksCount(id, -1, withAnimation: true);
            isBlockDragging = false;
        }, _ => isBlockDragging = false);
    }

    void UpdatePalette(bool isBuilding)
    {
        blocksScroll.SceneObject.SetActive(isBuilding);
        if (Env.Instance.ABTestData.hideBlocksPanelIfEmpty) blocksScroll.SetVisible(IsPaletteWanted());

        // Developers may move and resize it while the game runs.
        var palette = blocksScroll.Rect;
        float y = (defaultScrollerPosition ??= palette.AnchoredPosition.Y) + Overrides.UIScrollerYOffset;
        if (palette.AnchoredPosition.Y != y) palette.AnchoredPosition = new(palette.AnchoredPosition.X, y);
        if (palette.LocalScale.X != Overrides.UIScrollerScale) palette.LocalScale = new(Overrides.UIScrollerScale);
    }

    /// <summary>An empty palette hides, unless the stage keeps it during its tutorial.</summary>
    bool IsPaletteWanted()
    {
        bool isKept = Room?.Controller is { CurrentTutorial: not { IsFinished: true } } room
            && room.Construction?.CurrentStage is { shouldIgnoreABTestForHideBlocksPanel: true };
        return isKept || isBlockDragging || blocksScroll.IsAnyItemActive();
    }
}
