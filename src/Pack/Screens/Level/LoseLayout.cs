/*
 * Composes the picture shown after a fall and exposes the two parts that a caller needs: the label
 * for the level number and the video offer. The constructor works from back to front: dimmed
 * screen, title, back splash with the swimmer, then a separate front sheet with the second splash
 * and the sign. The hero and that sheet get different layers, which puts the hero between the two
 * splashes.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>After a fall: the hero bobs in a lifebuoy under his broken bridge.</summary>
public sealed class LoseLayout
{
    const float HeroSize = 235;

    public LoseLayout(Transform screen)
    {
        Kit.Dim(screen);
        var stage = Kit.Stage(screen);
        var title = TextStyles.Title.At(104).In(Color.White, Tone.Water.Light) with { Arch = .32f };
        Kit.Text(stage, "SPLASH!", title, 616).Rect.At(Anchors.Top, 0, -190);

        var picture = EventSprites.Add(stage, "splash-back").Rect.At(Anchors.Top, 0, -530);
        var swimmer = Kit.Group(picture, "Swimmer").At(Anchors.Center, 0, -200);
        var hero = Puppet.Make(Kit.Group(swimmer, "Body"), "Traveller", HeroSize);
        hero.Skeleton.StartAnimation = "Float";
        hero.Skeleton.Set("Float", loops: true);
        var buoy = hero.Transform.Show("Lifebuoy", Lifebuoy.Build, Materials.Toy(2.8f), shadow: false).Transform;
        hero.Transform.LocalAngles = new(8, 0, 0);
        buoy.LocalPosition = new(0, .4f, 0);
        buoy.LocalAngles = new(-20, 0, 0);
        hero.Lifted(Layering.Scenery);
        // The bobbing belongs to the outer group, so it adds to the hero's own looping Float
        // animation instead of replacing it.
        swimmer.SceneObject.AddEventSkeleton("Swimmer", "Bob");

        var front = Layering.Sheet(picture, "Front", Layering.Controls);
        EventSprites.Add(front, "splash-front");
        // On the sign's width of 320, the insets put the word between 46 and 198 and the number
        // between 200 and 276, so the two don't overlap.
        var word = Kit.Sign(front, "LEVEL", 320, 80);
        ((RectTransform)word.Holder().Parent!).At(Anchors.Bottom, 0, 6);
        word.Rect.Fill(46, 0, 122, 0);
        Level = Kit.Text(word.Holder(), "", TextStyles.Heading.At(44).In(Palette.Gold));
        Level.Rect.Fill(200, 0, 44, 0);

        Offer = Widgets.VideoOffer(stage, "SKIP LEVEL", "SKIP LEVEL", "Try again");
        ((RectTransform)Offer.Transform).At(Anchors.Top, 0, -1020).LocalScale = new(1.22f);
    }

    /// <summary>Only the number.</summary>
    public Label Level { get; }

    public CompositeRewardedVideoButton Offer { get; }
}
