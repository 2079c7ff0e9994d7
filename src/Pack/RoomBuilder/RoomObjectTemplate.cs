using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The controls over a room's models: the buttons that build its furniture, and the preview of its resident.</summary>
static class RoomObjectTemplate
{
    /// <param name="body">The parent transform.</param>
    /// <param name="item">The plan of the piece.</param>
    /// <param name="skeleton">Its model.</param>
    /// <param name="cobwebs">Deactivated when the whole room is complete.</param>
    public static void AddFurniture(RectTransform body, Furnishing item, Skeleton skeleton, SceneObject cobwebs)
    {
        var root = AddAnchor(body, item.Key, item.Position, item.ButtonHeight);
        skeleton.AddComponent<ClipSounds>();
        root.AddComponent<UiUpgradableObject>(created =>
        {
            created.objectKey = item.Key;
            created.animationHandler = root.AddComponent<UpgradableObjectAnimationHandler>(handler =>
            {
                handler.buyController = AddBuyButton(root);
                handler.showAnimationInfo = [new() { skeletonGraphic = skeleton, animationName = "Show" }];
                handler.idleAnimationInfo = [new() { skeletonGraphic = skeleton, animationName = item.Idle }];
                handler.objectsToDisableAfterComplete = [cobwebs];
            });
        });
    }

    public static void AddResident(RectTransform body, string rewardId, Vector3 position, Skeleton skeleton)
    {
        // The height is in world units, above the floor.
        const float Height = 1.1f, BubbleWidth = 132, BubbleHeight = 124, PreviewSize = 108;
        var root = AddAnchor(body, "Resident", position, Height);
        var bubble = Kit.Speech(Kit.Group(root, "Body"), "", BubbleWidth, BubbleHeight, tail: .5f);
        root.AddComponent<UiSkinObject>(created =>
        {
            created.previewImage = EventSprites.Slot(bubble.Transform, PreviewSize);
            created.contentRewardId = rewardId;
            created.appearVfxRoot = root;
            created.vfxCreators = [new() { skeletonGraphic = skeleton, eventName = "Act", fxRoot = root, isLoop = true }];
            created.animationHandler = root.AddComponent<SkinObjectAnimationHandler>(handler =>
            {
                handler.previewButton = bubble.AddComponent<Button>();
                ButtonSound.AddTo(handler.previewButton);
                handler.previewAnimator = root.SceneObject.AddEventAnimator("Popping");
                handler.skinAnimation = skeleton;
                handler.showAnimation = "Show";
                handler.idleAnimation = "Idle";

                // A puppet is seen only while its skeleton is enabled.
                handler.isContainsAdditionalAnimation = true;
            });
        });
    }

    /// <summary>A UI anchor over a point of the model. Position and height are in world units.</summary>
    static RectTransform AddAnchor(RectTransform body, string name, Vector3 position, float height)
    {
        var onPage = RoomModel.OnPage(position + new Vector3(0, height, 0));
        return Kit.Group(body, name).At(Anchors.Center, onPage.X, onPage.Y);
    }

    /// <summary>The hammer button on an unfinished object, with the count of its upgrades below it.</summary>
    static BuyController AddBuyButton(RectTransform root) => root.AddComponent<BuyController>(created =>
    {
        const float ButtonSize = 82, ButtonY = 12, BarWidth = 92, BarHeight = 26, BarY = -40, CountWidth = 84;
        // The hand is turned to come in from the side, in degrees; from below it would cover the count.
        const float HandAngle = 70, HandX = 20, HandY = 18;
        var body = Kit.Group(root, "Body");
        created.controllerButton = Kit.RoundButton(body, CurrencyBarLayout.Hammers, Tone.Gold, ButtonSize, iconScale: .76f);
        created.controllerButton.Rect.At(Anchors.Center, 0, ButtonY);
        ButtonSound.AddTo(created.controllerButton);
        var fill = BarFill.Make(body, BarWidth, BarHeight, Tone.Go);
        fill.Groove.At(Anchors.Center, 0, BarY);
        created.fillImage = fill;
        created.progressText = Kit.Text(fill.Groove, "", TextStyles.Count.At(FontSizes.Small), CountWidth);
        created.tutorialRoot = LayoutParts.TutorialHand(body).At(Anchors.Center, HandX, HandY).SceneObject;
        created.tutorialRoot.Transform.LocalAngles = new(0, 0, HandAngle);
        created.tutorialRoot.SetActive(false);
        created.controllerAnimator = root.SceneObject.AddEventAnimator("Popping");
    });
}
