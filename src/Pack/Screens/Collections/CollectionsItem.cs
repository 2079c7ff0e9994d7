/*
 * Shows one owned item and reports clicks on it. Initialize must come first, as Id reads the
 * reward that it stores; it also sets the icons and the look. A click only passes the id to the
 * callback, so whoever owns the cards has to call SetState to move the selection.
 */
using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The card of one item that the player owns.</summary>
public sealed class CollectionsItem : Component
{
    [Authored] public Image[] icons = [];
    [Authored] public Button selectButton = null!;
    [Authored] public Backgrounds activeBackgrounds = new(), inactiveBackgrounds = new();

    RewardInfo rewardInfo = null!;
    Action<string>? onSelectCallback;

    public string Id => rewardInfo.Id;

    /// <summary>
    /// Looked up anew at each read. An id without an item gives null, and the card then has no
    /// sprite and the ordinary face.
    /// </summary>
    IContentItem? Item => Services.GetRequiredService<IContentDatabase>().Get(Id);

    public void Initialize(RewardInfo rewardInfo, bool isSelected, Action<string>? onSelect)
    {
        this.rewardInfo = rewardInfo;
        onSelectCallback = onSelect;
        foreach (var icon in icons) icon.Sprite = Item?.GetFlatIcon();
        SetState(isSelected);
    }

    public void SetState(bool isSelected)
    {
        bool isPremium = Item?.IsPremium == true;
        activeBackgrounds.Show(isSelected, isPremium);
        inactiveBackgrounds.Show(!isSelected, isPremium);
    }

    /// <summary>
    /// Before Initialize the callback is null, so a click does nothing and Id is not read.
    /// </summary>
    public void OnSelect() => onSelectCallback?.Invoke(Id);

    protected override void OnCreated() => selectButton.Clicked += OnSelect;

    /// <summary>One look of the card, with a face for ordinary items and one for premium ones.</summary>
    [Authored]
    public sealed class Backgrounds
    {
        public SceneObject main = null!, common = null!, premium = null!;

        internal void Show(bool isShown, bool isPremium)
        {
            main.SetActive(isShown);
            common.SetActive(!isPremium);
            premium.SetActive(isPremium);
        }
    }
}
