/*
 * Shows one tile and reports its selection to the gallery screen, which reuses tiles for other
 * items and so calls Initialize at every layout. A click on an owned tile and Open after a
 * purchase both go through Select, whose callback lets the screen deselect the other tiles. The
 * flags in GalleryItemState decide which template parts are visible, but they reach the screen
 * only when IsSelected is set.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>One tile of the gallery: closed, opened or selected.</summary>
public sealed class GalleryItem : Component, IPointerClick
{
    public enum GroupTypes { Default = 0, Premium = 2 }

    public enum ElementTypes { Closed = 0, Opened = 1, Selected = 2 }

    [Authored] public Image icon = null!;
    [Authored] public GalleryItemState itemState = new();
    [Authored] public SceneObject newItemIndicator = null!;
    [Authored] public UiSoundPlayer unlockSoundPlayer = null!, selectedSoundPlayer = null!;
    [Authored] public float scaleAnimationTime = .3f;
    [Authored] public Particles confettiFX = null!;

    bool isClikable;
    Action<GalleryItem>? onSelected;
    GalleryItemData data = new();

    public GalleryItemData Data => data;

    public bool IsAvailable => itemState.IsAvailable;

    public bool IsSelected
    {
        get => itemState.IsSelected;
        set
        {
            itemState.IsSelected = value;
            itemState.UpdateVisuals();
        }
    }

    /// <param name="data">What it shows.</param>
    /// <param name="onSelected">Called when the player selects it, and when it opens.</param>
    /// <param name="temporalSprite">The closed look of a placeholder; null for the template's own.</param>
    public void Initialize(GalleryItemData data, Action<GalleryItem>? onSelected, Sprite? temporalSprite)
    {
        this.data = data;
        this.onSelected = onSelected;
        isClikable = data.isSelectable;
        itemState.IsPremium = data.isPremium;
        itemState.IsAvailable = data.isOpened;
        itemState.SetClosedBackground(temporalSprite);
        newItemIndicator.SetActive(false);
        UpdateIcon();
        // Last, because this setter redraws the parts from the flags set above, even if the
        // selection itself stays the same.
        IsSelected = data.isSelected;
    }

    /// <summary>Reveals and selects an item that has just been bought.</summary>
    public void Open()
    {
        // Comes first, since both the redraw in Select and UpdateIcon read it; set later, the tile
        // would still look closed and have no icon.
        itemState.IsAvailable = true;
        Select();
        unlockSoundPlayer.Play();
        confettiFX.Play();
        UpdateIcon();
        newItemIndicator.SetActive(true);
    }

    /// <summary>Grows from nothing, in place of whatever it was doing.</summary>
    public Tween ScaleIn(float seconds)
    {
        // Ends a running or waiting tween, which would otherwise scale the tile along with the new
        // one. The zero scale applies at once, so a delayed tile stays invisible until its turn:
        // at .2 s per tile, index 3 waits .6 s.
        StopAnimations();
        Transform.LocalScale = Vector3.Zero;
        return Transform.ScaleTo(1, seconds).Unscaled();
    }

    public void StopAnimations() => Tweens.Kill(Transform);

    public void OnPointerClick(PointerEvent e)
    {
        // Placeholders are selectable by default but never opened by the padding, so the first
        // check is what keeps them, having no reward, from the selection callback.
        if (!IsAvailable || !isClikable) return;
        Select();
        ScaleIn(scaleAnimationTime).Eased(Ease.OutBounce);
        selectedSoundPlayer.Play();
        newItemIndicator.SetActive(false);
    }

    void Select()
    {
        IsSelected = true;
        onSelected?.Invoke(this);
    }

    void UpdateIcon()
    {
        icon.Sprite = IsAvailable ? data.reward?.FlatIcon : null;
        icon.SceneObject.SetActive(IsAvailable);
    }

    [Authored]
    public sealed class VisualElement
    {
        public ElementTypes elementType;
        public SceneObject visualElement = null!;
    }

    [Authored]
    public sealed class VisualElementGroup
    {
        public GroupTypes groupTypes;
        public List<VisualElement> groupVisualElements = [];
    }

    /// <summary>A tile's flags, and the parts of its template that they show.</summary>
    [Authored]
    public sealed class GalleryItemState
    {
        /// <summary>Must hold a default group whose closed element has an image.</summary>
        public List<VisualElementGroup> groups = [];
        public bool IsAvailable, IsSelected, IsPremium;

        Image? closedBackgroundImage;
        Sprite? originClosedSprite;

        /// <summary>Null brings the template's sprite back.</summary>
        public void SetClosedBackground(Sprite? sprite)
        {
            // The template's sprite is read only once, before the first overwrite. Read again on a
            // reused tile, a placeholder's look could pass for the template's own.
            if (closedBackgroundImage == null)
            {
                closedBackgroundImage = groups.First(static group => group.groupTypes == GroupTypes.Default).groupVisualElements
                    .First(static element => element.elementType == ElementTypes.Closed).visualElement.GetComponent<Image>()!;
                originClosedSprite = closedBackgroundImage.Sprite;
            }
            closedBackgroundImage.Sprite = sprite ?? originClosedSprite;
        }

        public void UpdateVisuals()
        {
            foreach (var group in groups)
                foreach (var element in group.groupVisualElements)
                    element.visualElement.SetActive(IsShown(group.groupTypes, element.elementType));
        }

        /// <summary>
        /// Several parts can show at once. An owned, selected premium item shows the default opened
        /// part and both premium ones; without the premium flag it shows the default opened and
        /// selected parts. Combinations not listed stay hidden.
        /// </summary>
        bool IsShown(GroupTypes group, ElementTypes element) => (group, element) switch
        {
            (GroupTypes.Default, ElementTypes.Closed) => !IsAvailable,
            (GroupTypes.Default, ElementTypes.Opened) => IsAvailable,
            (GroupTypes.Default, ElementTypes.Selected) => IsSelected && !IsPremium,
            (GroupTypes.Premium, ElementTypes.Opened) => IsPremium,
            (GroupTypes.Premium, ElementTypes.Selected) => IsSelected && IsPremium,
            _ => false,
        };
    }
}
