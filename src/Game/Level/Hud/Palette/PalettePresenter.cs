/*
 * Fills the block palette and turns a drag from one of its cards into a dragged block of the
 * construction. SetAvailableBlocks gives the scroll its items along with BlockStartDragging, which
 * the scroll calls back with an item's ID. The drag sets ui.isBlockDragging until one of its two
 * callbacks clears it, and Update reads that flag when it decides whether an empty palette may
 * hide.
 */
using Gameplay.Construction;

namespace Gameplay;

/// <summary>The presenter of the block palette: it fills the tray, starts drags from it, and shows it while it is of use.</summary>
sealed class PalettePresenter(GameplayRoomUI ui)
{
    /// <summary>
    /// The palette's Y before any offset, captured by the first Update and kept from then on.
    /// </summary>
    float? defaultScrollerPosition;

    static CheatOverrides Overrides => Env.Instance.Overrides;

    public void SetAvailableBlocks(List<AvailableBlocksInfo> blocks)
    {
        bool usesOldIcons = Env.Instance.ABTestData.useOldConnections;
        var items = blocks.ConvertAll(entry => new BlockObjectItem(entry.Block.ID, entry.Count, IconOf(entry.Block)));
        ui.blocksScroll.Init(items, BlockStartDragging);
        ui.blocksScroll.SceneObject.SetActive(ui.CurrentState == GameplayRoomState.State.Building);

        Engine.Rendering.Sprite? IconOf(ConstructionBlock block) => usesOldIcons && block.OldIcon != null ? block.OldIcon : block.Icon;
    }

    public void Update(bool isBuilding)
    {
        ui.blocksScroll.SceneObject.SetActive(isBuilding);
        if (Env.Instance.ABTestData.hideBlocksPanelIfEmpty) ui.blocksScroll.SetVisible(IsPaletteWanted());

        // Developers may move and resize it while the game runs.
        var palette = ui.blocksScroll.Rect;
        // The offset is added to the captured Y, not the current one, so repeated calls don't add
        // up: 100 with an offset of 20 stays at 120.
        float y = (defaultScrollerPosition ??= palette.AnchoredPosition.Y) + Overrides.UIScrollerYOffset;
        if (palette.AnchoredPosition.Y != y) palette.AnchoredPosition = new(palette.AnchoredPosition.X, y);
        if (palette.LocalScale.X != Overrides.UIScrollerScale) palette.LocalScale = new(Overrides.UIScrollerScale);
    }

    public void BlockStartDragging(object item)
    {
        ui.isBlockDragging = true;
        ui.Controller.FinishTutorial(ConstructionTutorial.TutorialKind.Place);
        ui.Controller.FinishTutorial(ConstructionTutorial.TutorialKind.Remove);
        Env.Instance.Sound.PartSelect.Play();
        // The first callback takes one block off the count before it clears the flag; the second
        // clears the flag and leaves the count alone.
        ui.Controller.Construction!.CreateDraggedBlock((string)item, id =>
        {
            ui.ChangeAvailableBlocksCount(id, -1, withAnimation: true);
            ui.isBlockDragging = false;
        }, _ => ui.isBlockDragging = false);
    }

    /// <summary>An empty palette hides, unless the stage keeps it during its tutorial.</summary>
    bool IsPaletteWanted()
    {
        // Only a finished tutorial fails this pattern, so a null CurrentTutorial passes too.
        bool isKept = ui.Room?.Controller is { CurrentTutorial: not { IsFinished: true } } room
            && room.Construction?.CurrentStage is { shouldIgnoreABTestForHideBlocksPanel: true };
        return isKept || ui.isBlockDragging || ui.blocksScroll.IsAnyItemActive();
    }
}
