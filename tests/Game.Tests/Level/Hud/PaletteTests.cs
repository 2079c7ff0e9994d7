/*
 * Plays the block palette of a building level with a simulated finger, and checks what can be
 * dragged out of it and how arrows, cards and visibility follow the block counts. Both tests enter
 * the room through the base class first, since the static properties reach into its live UI. The
 * properties search again at each use, so they show the cards as they are after a change. Play
 * gives animations time to end before the next check.
 */
using Engine;
using Gameplay;
using Gameplay.Construction;

namespace Game.Tests.Level.Hud;

public sealed class PaletteTests : HudTest
{
    static BlocksScroll Palette => Ui.blocksScroll;

    static List<ScrollItem> Cards => Palette.GetComponentsInChildren<ScrollItem>();

    static (bool, bool) Arrows => (Palette.LeftArrow.IsActive, Palette.RightArrow.IsActive);

    [Fact]
    public void OnlyAnUpwardDragTakesABlock()
    {
        Enter();
        var card = Cards[0].Transform.ScreenCenter();
        int count = Palette.GetCount("plank");
        // Three times as far sideways as up (90 against 30 pixels), so no block may be taken.
        Drag(card, new(-90, 30));
        Assert.False(Ui.isBlockDragging);
        Touch(card, isDown: false);

        // It hangs on the finger in the very frame of the movement.
        Touch(card);
        Touch(card + new Vector2(0, 40));
        Assert.True(Ui.isBlockDragging);
        Assert.True(Cards[0].glowObject.ActiveSelf);
        Assert.Single(Controller.Construction!.GetComponentsInChildren<ConstructionBlock>(), block => block.InDragging);
        Touch(card + new Vector2(0, 50), isDown: false);
        // The block was let go close to its card, so once this has settled the glow is gone and
        // the count is back where it began.
        Play(.3f);
        Assert.False(Ui.isBlockDragging || Cards[0].glowObject.ActiveSelf);
        Assert.Equal(count, Palette.GetCount("plank"));

        // A card on its way out gives nothing any more.
        Palette.SetCount("plank", 0, withAnimation: true);
        Drag(card, new(0, 90));
        var blocks = Controller.Construction.GetComponentsInChildren<ConstructionBlock>();
        // Only planks are ruled out, so a different block in the drag would not fail the test.
        Assert.DoesNotContain(blocks, block => block.InDragging && block.ID == "plank");
    }

    [Fact]
    public void ArrowsAndCardsFollowTheCounts()
    {
        Enter();
        string[] kinds = ["plank", "rod", "post", "brace-up", "brace-down", "balloon", "weight"];
        // One block of each of seven kinds makes more cards than fit at once, which is what turns
        // the right arrow on.
        Ui.SetAvailableBlocks([.. kinds.Select(kind => new AvailableBlocksInfo
        {
            Block = Assets.Load<ConstructionBlock>($"Blocks/{kind}")!,
            Count = 1,
        })]);
        Play();
        Assert.Equal((false, true), Arrows);
        var second = Cards[1].Transform.ScreenCenter();
        Tap(Palette.RightArrow.Rect);
        Play(.5f);
        Assert.Equal((true, true), Arrows);
        Assert.True(Vector2.Distance(Cards[1].Transform.ScreenCenter(), second) > 100);
        for (int i = 0; i < 4; i++)
        {
            // The arrow goes inactive at the right end, so it is checked before each of the up to
            // four taps.
            if (Palette.RightArrow.IsActive) Tap(Palette.RightArrow.Rect);
            Play(.5f);
        }
        Assert.Equal((true, false), Arrows);
        Tap(Palette.LeftArrow.Rect);
        Play(.5f);
        Assert.Equal((true, true), Arrows);

        // Cards keep their places, and a grab at an empty one takes nothing.
        Vector2 emptied = Cards[3].Transform.ScreenCenter(), kept = Cards[4].Transform.ScreenCenter();
        // The one kind left, brace-down, has index 4 in the list, so its card is the one whose
        // place was kept above; index 3 is emptied.
        foreach (string kind in kinds.Except(["brace-down"])) Palette.SetCount(kind, 0, withAnimation: true);
        Play(1.5f);
        Assert.Equal((false, false), Arrows);
        Assert.Equal(kept.X, Assert.Single(Cards).Transform.ScreenCenter().X, 1f);
        Drag(emptied, new(0, 90));
        Assert.False(Ui.isBlockDragging);

        // An empty one leaves the world to the finger, until a block comes back.
        var group = Palette.GetComponent<Engine.Interface.CanvasGroup>()!;
        // The count goes from 1 to 0 here, which leaves no card at all.
        Ui.ChangeAvailableBlocksCount("brace-down", -1, withAnimation: true);
        Play(1);
        Assert.Equal((0, false), (group.Alpha, group.BlocksTouches));
        Ui.ChangeAvailableBlocksCount("rod", 1, withAnimation: true);
        Play(1);
        Assert.Equal((1, true), (group.Alpha, group.BlocksTouches));
    }
}
