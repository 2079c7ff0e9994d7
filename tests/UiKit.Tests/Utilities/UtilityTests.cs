using Engine;
using Engine.Interface;
using Engine.Rendering;
using Inkvale.Ui;
using Modules.General.HelperClasses;
using Modules.UiKit;

namespace UiKit.Tests.Utilities;

public sealed class UtilityTests : WorldTest
{
    [Fact]
    public void AnAnimatedButtonScalesUnderThePointerAndIgnoresHover()
    {
        var image = RectTransform.Make("Button", Canvas.Make("Canvas").Transform).AddComponent<Image>();
        image.Rect.SizeDelta = new(200);
        var button = image.AddComponent<AnimatedButton>();
        image.AddComponent<ButtonScaleBehaviour>(scale => scale.pointerDownScale = new(.8f, .9f));
        var center = new Vector2(Screen.Width, Screen.Height) / 2;
        Play();

        Pointers.Report(0, center, isDown: true);
        Play(.2f);
        Assert.Equal(new(.8f, .9f, .8f), image.Transform.LocalScale);
        Assert.Equal((true, false, false), (button.IsPressed, button.IsHovered, button.IsSelected));
        Pointers.Report(0, Vector2.Zero, isDown: true);
        Play(.5f);
        Assert.Equal(Vector3.One, image.Transform.LocalScale);
    }

    [Theory]
    [InlineData("icons/coin", true)]
    [InlineData("UiSoundSettings", false)]
    public void ALinkLoadsAsASpriteOnlyIfItIsAnImage(string asset, bool isSprite)
    {
        bool? result = null;
        AssetLink.To(asset).GetSpriteAsync(sprite => result = sprite != null);
        PlayUntil(() => result != null);
        Assert.Equal(isSprite, result);
    }

    [Theory]
    [InlineData(new int[0], true)]
    [InlineData(new[] { 1, 2 }, true)]
    [InlineData(new[] { 1, 3 }, false)]
    public void AListWithAnAppendedTwoIsSortedUnlessALargerItemPrecedesIt(int[] items, bool isSorted) =>
        Assert.Equal(isSorted, items.Add(2)!.IsSorted((a, b) => a - b));
}
