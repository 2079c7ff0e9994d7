/*
 * Builds the screen after a fall and stores the level label and the video offer in the fields that
 * LoseScreen reads. Build adds the parts from back to front: title, back splash, swimmer, then a
 * canvas of its own for the front splash and the sign. AddSwimmer sorts the hero as scenery, below
 * that canvas, so the water can cover him. AddLevelSign returns the label that
 * LoseScreen.Initialize fills with the number.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the screen after a fall: the hero bobs in a lifebuoy under his broken bridge.</summary>
static class LoseTemplate
{
    public static void Build(LoseScreen screen)
    {
        const float TitleWidth = 616, TitleY = -190, VignetteY = -530, OfferY = -1020, OfferScale = 1.22f;
        Kit.Dim(screen.Transform);
        var stage = Kit.DesignFrame(screen.Transform);
        var titleStyle = TextStyles.ArchedTitle.At(FontSizes.DisplayXLarge).In(Color.White, Tone.Water.Light);
        Kit.Text(stage, "SPLASH!", titleStyle, TitleWidth).Rect.At(Anchors.Top, 0, TitleY);

        var vignette = EventSprites.Add(stage, "splash-back").Rect.At(Anchors.Top, 0, VignetteY);
        AddSwimmer(vignette);
        // The hero has a sorting order of his own, so being added later isn't enough to cover him;
        // the front needs a canvas with the order of the controls.
        var foreground = SortingOrders.AddCanvas(vignette, "Front", SortingOrders.Controls);
        EventSprites.Add(foreground, "splash-front");
        screen.level = AddLevelSign(foreground);

        // LoseScreen answers a successful video with OnSkip and the \"Try again\" button with
        // OnReload, and closes itself after either.
        screen.rewardedVideoButton = Widgets.VideoOffer(stage, "SKIP LEVEL", "SKIP LEVEL", "Try again");
        ((RectTransform)screen.rewardedVideoButton.Transform).At(Anchors.Top, 0, OfferY).LocalScale = new(OfferScale);
        ClipSounds.AddOnEnable(screen.SceneObject, "Lose");
    }

    static void AddSwimmer(RectTransform vignette)
    {
        const float Y = -200, HeroSize = 235, HeroPitch = 8, BuoyHeight = .4f, BuoyPitch = -20, BuoyOutline = 2.8f;
        // Two nested groups keep the movements apart: Bob is attached to Swimmer, while the hero
        // inside Body loops Float.
        var swimmer = Kit.Group(vignette, "Swimmer").At(Anchors.Center, 0, Y);
        var hero = Puppet.Make(Kit.Group(swimmer, "Body"), "Traveller", HeroSize);
        hero.Skeleton.StartAnimation = "Float";
        hero.Skeleton.Set("Float", loops: true);
        var buoy = hero.Transform.Show("Lifebuoy", Lifebuoy.Build, Materials.Toy(BuoyOutline), shadow: false).Transform;
        hero.Transform.LocalAngles = new(HeroPitch, 0, 0);
        buoy.LocalPosition = new(0, BuoyHeight, 0);
        buoy.LocalAngles = new(BuoyPitch, 0, 0);
        hero.SortedAt(SortingOrders.Scenery);
        swimmer.SceneObject.AddEventSkeleton("Swimmer", "Bob");
    }

    /// <returns>The label for the number.</returns>
    static Label AddLevelSign(RectTransform parent)
    {
        const float Width = 320, Height = 80, Y = 6, CaptionLeft = 46, CaptionRight = 122;
        const float NumberLeft = 200, NumberRight = 44;
        var caption = Kit.Sign(parent, "LEVEL", Width, Height);
        // The root of the sign is placed, not the caption, because moving the caption would shift
        // the text within the sign.
        caption.SignRoot().At(Anchors.Bottom, 0, Y);
        // Of the width of 320, the caption takes 46 to 198 and the number 200 to 276. A longer
        // caption or number needs these insets changed together.
        caption.Rect.Fill(CaptionLeft, 0, CaptionRight, 0);
        var number = Kit.Text(caption.ParentRect(), "", TextStyles.Heading.In(Palette.Gold));
        number.Rect.Fill(NumberLeft, 0, NumberRight, 0);
        return number;
    }
}
