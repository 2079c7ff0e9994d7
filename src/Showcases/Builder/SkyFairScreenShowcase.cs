/*
 * Leads through the builder's screens without the real builder, using a PretendWorld for the
 * scenery. Control passes from click to click: ShowUnlock, ShowContinue, ShowDecor, ShowTrophy and
 * back to ShowUnlock with the next item. Each step replaces the page through NewPage, so one page
 * exists at a time, while the world and the round counter last through all steps. What was built
 * or taken therefore carries over into later rounds.
 */
using Art;
using Art.Builder;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit.Builder;

namespace Showcases;

/// <summary>The layouts of the builder's screen, in a round: pick a look and build it, take decor, get a trophy.</summary>
public sealed class SkyFairScreenShowcase : Showcase
{
    PretendWorld world = null!;
    RectTransform canvas = null!;
    RectTransform? page;
    /// <summary>
    /// Raised as ShowUnlock picks its item, so during the rest of that round it is one more than
    /// the round's index.
    /// </summary>
    int round;

    static BuilderData Data => Assets.Load<BuilderData>("Showcases/BuilderData")!;

    public override void Build()
    {
        // Build sets every field anew, so nothing is left over from an earlier run of the same
        // object.
        world = new();
        canvas = Canvas.Make("Builder").Rect;
        page = null;
        round = 0;
        ShowUnlock();
    }

    RectTransform NewPage()
    {
        EngineObject.Destroy(page?.SceneObject);
        return page = Kit.Filling(canvas, "Page");
    }

    void ShowUnlock()
    {
        // The remainder starts the order over after the last item: with 5 items, round 5 shows the
        // first again.
        var item = Data.ItemsUnlockOrder[round++ % Data.ItemsUnlockOrder.Count];
        // Single throws unless exactly one island has the item's plot, so each id in the unlock
        // order must occur on one plot only.
        var island = world.Parts.Islands.Single(one => one.Plots.Any(plot => plot.Id == item.Id));
        var plot = island.Plots.Single(one => one.Id == item.Id);
        PretendWorld.SetOpen(island, true);
        PretendWorld.Clear(plot);
        world.FlyTo(plot.CameraAnchor);
        // Kept so that buying can remove the effect; it belongs to the world and would not go with
        // the page.
        var spot = PretendWorld.Play("Spot", plot.EffectAnchor);

        var screen = NewPage();
        // Two more than the price, so the counter always shows enough stars for this item.
        Kit.Counter(screen, "star", $"{item.Price + 2}").Rect.At(Anchors.TopLeft, 100, -54);
        var row = Cards.VariantTray(screen).Row;
        List<VariantCard> cards = [];
        foreach (var variant in item.Variants)
        {
            var card = variant.UnlockType == ItemUnlockType.Hammers ? Cards.Variant(row, $"{{star}} {item.Price}", Tone.Go)
                : Cards.Variant(row, $"{{video}}+{{star}} {item.Price}", Tone.Water);
            cards.Add(card);
            card.Picture.Sprite = variant.Sprite;
            card.Select.Clicked += Select;
            // Selects first, so that buying a card that was not chosen still puts its variant on
            // the plot. ShowContinue comes last because it destroys the page with these cards.
            card.Buy.Clicked += () =>
            {
                Select();
                PretendWorld.Cheer(plot);
                EngineObject.Destroy(spot);
                ShowContinue(island);
            };

            void Select()
            {
                // A second touch on the chosen card must not start the preview again, and Buy
                // calls this for a card that may already be chosen.
                if (card.Chosen.ActiveSelf) return;
                foreach (var other in cards) other.Chosen.SetActive(other == card);
                foreach (var other in cards) other.Rect.ScaleTo(other == card ? 1.06f : 1, .2f);
                PretendWorld.Preview(plot, variant.VariantId);
            }
        }
    }

    void ShowContinue(IslandParts island)
    {
        var button = Kit.MainButton(NewPage(), "CONTINUE");
        // The flight back to the island is tied to the start of the button's pop-in, not to this
        // call, so the camera stays on the plot until then.
        button.Rect.At(Anchors.Bottom, 0, 110).PopIn(2.3f).OnStart(() => world.FlyTo(island.CameraAnchor));
        button.Clicked += ShowDecor;
    }

    void ShowDecor()
    {
        var screen = NewPage();
        var close = Kit.RoundButton(screen, "close", Tone.Danger, 76, .6f);
        close.Rect.At(Anchors.TopRight, -58, -58);
        close.Clicked += ShowTrophy;
        var row = Cards.DecorTray(screen).Row;
        // Sets on islands that are not open get a card as well, which Refresh shows as locked.
        foreach (var island in world.Parts.Islands)
            foreach (var set in island.Decor) AddDecor(Cards.Decor(row), set, island);
    }

    void ShowTrophy()
    {
        // Rounds beyond the last trophy have none to show and go straight to the next item: with 3
        // trophies, the fourth round looks up index 3 and finds nothing.
        if (world.Parts.Trophies.ElementAtOrDefault(round - 1) is not { } place)
        {
            ShowUnlock();
            return;
        }
        world.JumpTo(place.CameraAnchor);
        PretendWorld.Award(place).SetTrigger("AppearanceToIdle");
        EngineObject.Destroy(PretendWorld.Play("Sparkle", place.Cushion), 2);
        var screen = NewPage();
        Kit.Backdrop(screen, static paint => paint.Box(paint.Area.Widen(2) with { Height = 380 }, 0, Palette.Night.Fade(.6f),
            Palette.Night.Fade(0)));
        var title = Kit.Text(screen, $"{Data.GetTrophyData(place.Type)!.Title}\nTROPHY", TextStyles.Title, 660, 190);
        title.Rect.At(Anchors.Top, 0, -150).PopIn(1);
        var button = Kit.MainButton(screen, "CONTINUE");
        button.Rect.At(Anchors.Bottom, 0, 110).PopIn(1.5f);
        button.Clicked += ShowUnlock;
    }

    /// <summary>The first touch shows the next piece, the button takes it.</summary>
    void AddDecor(DecorCard card, DecorParts set, IslandParts island)
    {
        // Counts the pieces already standing, since the tray is built anew in each round. The
        // count is also the index of the next piece, so pieces must be taken in order.
        int taken = set.Items.Count(item => item.Children[0].SceneObject.ActiveSelf);
        foreach (var picture in card.Pictures) picture.Sprite = Assets.Load<Sprite>(BuilderArt.Portraits + set.Id);
        Refresh();
        // Shows the next piece without counting it. Refresh turns this button off once the set is
        // complete, which keeps the index within the list.
        card.Preview.Clicked += () =>
        {
            card.TakeForVideo.SceneObject.SetActive(true);
            PretendWorld.Grow(set.Items[taken]);
            world.FlyTo(set.CameraAnchor, .5f);
        };
        card.TakeForVideo.Clicked += () =>
        {
            card.TakeForVideo.SceneObject.SetActive(false);
            // The sparkle goes to the piece just taken, and only then does the count move on, so
            // Refresh must come after this line.
            EngineObject.Destroy(PretendWorld.Play("Sparkle", set.Items[taken++]), 2);
            world.FlyTo(island.CameraAnchor, .5f);
            Refresh();
        };

        void Refresh()
        {
            bool isOpen = island.Earth.IsActive, isDone = taken == set.Items.Count;
            // The cast avoids whole-number division, which would give 0 until the set is complete:
            // 2 of 4 pieces make .5.
            card.Progress.NormalizedValue = (float)taken / set.Items.Count;
            card.Progress.Text = $"{taken}/{set.Items.Count}";
            // One assignment sets both the button and the "incomplete" look. Of the three looks
            // exactly one is active: locked on a closed island, otherwise complete or incomplete.
            card.Incomplete.SetActive(card.Preview.Interactable = isOpen && !isDone);
            card.Complete.SetActive(isOpen && isDone);
            card.Locked.SetActive(!isOpen);
        }
    }
}
