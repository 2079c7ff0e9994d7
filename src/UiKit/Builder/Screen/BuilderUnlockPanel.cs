using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.Builder;

/// <summary>The panel in which the player previews the variants of an item and pays for one of them.</summary>
public class BuilderUnlockPanel : BuilderComponent
{
    public const string RewardedVideoPlacement = RewardedVideoPlacements.BuilderUnlock;

    const float FadeTime = .3f;

    [Authored] public CanvasGroup canvasGroup = null!;
    [Authored] public Transform variantCellsRoot = null!;

    /// <summary>The cell templates: for the price alone, and for the price and a video.</summary>
    [Authored] public BuilderVariantCell hammerVariantCells = null!, rewardedVariantCells = null!;

    readonly List<BuilderVariantCell> variantCells = [];
    string itemId = "";
    BuilderVariantCell? selectedCell;

    /// <summary>The item on show is not paid yet. Afterwards, a late video result must neither swap the model nor pay again.</summary>
    bool isChoosing;

    /// <summary>A variant has been unlocked.</summary>
    public event Action<BuilderUnlockPanel>? Finished;

    /// <summary>In the order of the item's variants.</summary>
    public IReadOnlyList<BuilderVariantCell> VariantCells => variantCells;

    public void Show()
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.Interactable = true;
        SceneObject.SetActive(true);
        canvasGroup.Alpha = 0;
        canvasGroup.FadeTo(1, FadeTime);
    }

    public void Hide(bool isAnimated)
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.Interactable = false;
        isChoosing = false;
        if (isAnimated)
        {
            canvasGroup.FadeTo(0, FadeTime).OnComplete(() => SceneObject.SetActive(false));
            return;
        }
        canvasGroup.Alpha = 0;
        SceneObject.SetActive(false);
    }

    /// <summary>Fills the panel with an item's variants. None of them is selected.</summary>
    public void SetItemId(string itemId)
    {
        DisposeVariantCells();
        this.itemId = itemId;
        isChoosing = true;
        foreach (var variant in BuilderData.Instance.GetItemData(itemId).Variants)
        {
            var template = variant.UnlockType == ItemUnlockType.Hammers ? hammerVariantCells : rewardedVariantCells;
            var cell = Instantiate(template, variantCellsRoot);
            cell.Initialize(itemId, variant, RewardedVideoPlacement, UnlockSelectedVariant, Cell_OnReward);
            cell.SelectClick += SelectCell;
            variantCells.Add(cell);
        }
    }

    /// <summary>Previews a cell's variant in the world.</summary>
    public virtual void SelectCell(BuilderVariantCell cellToSelect)
    {
        if (!isChoosing || cellToSelect == selectedCell) return;
        if (selectedCell is { Variant.UnlockType: ItemUnlockType.RewardedVideo })
        {
            var videoButton = selectedCell.GetRewardedVideoButton();
            videoButton.StopRewardRequest();
            videoButton.Initialize(RewardedVideoPlacement);
        }
        selectedCell = cellToSelect;
        foreach (var cell in variantCells) cell.SetSelected(cell == cellToSelect);
        Events.PreviewItemVariant(new(itemId, cellToSelect.Variant.VariantId));
        Services.SoundManager?.Play(Service.Settings!.BuildingPreviewSoundKey);
    }

    /// <summary>Pays the price and unlocks the variant within one frame, so that a save holds either both or neither.</summary>
    public virtual void UnlockSelectedVariant()
    {
        if (!isChoosing || selectedCell == null) return;
        isChoosing = false;
        var settings = Service.Settings!;
        int price = BuilderData.Instance.GetItemData(itemId).Price;
        if (!settings.IsEnoughCurrency(price))
        {
            // The money has gone since the show began, and this panel has no other way out.
            Service.HideBuilder();
            return;
        }
        settings.SpendMoney(price);
        Service.UnlockService.UnlockItem(itemId, selectedCell.Variant.VariantId);
        Finished?.Invoke(this);
    }

    public virtual void DisposeVariantCells()
    {
        foreach (var cell in variantCells)
        {
            cell.SelectClick -= SelectCell;
            cell.Dispose();
            cell.SceneObject.SetActive(false);              // it is destroyed only at the end of the frame
            Destroy(cell.SceneObject);
        }
        variantCells.Clear();
        selectedCell = null;
    }

    protected override void OnDestroyed()
    {
        DisposeVariantCells();
        Tweens.Kill(canvasGroup);
    }

    void Cell_OnReward(AdActionResultType result)
    {
        if (result != AdActionResultType.Success || !isChoosing) return;
        string rewardName = RewardedVideoRewards.GetWithBuilderItemVariant(itemId, selectedCell!.Variant.VariantId);
        Events.UnlockItemForRewardedVideo(new(RewardedVideoPlacement, rewardName));
        UnlockSelectedVariant();
    }
}
