using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class TextTests : InterfaceTest
{
    Label Label(string text, float width = 300, float height = 100)
    {
        var label = Element("Label", 300, 300, width, height, hasImage: false).AddComponent<Label>();
        label.Text = text;
        return label;
    }

    [Fact]
    public void TheFontsHaveGlyphsForEveryAlphabetOfTheGame()
    {
        const string texts = "Level 12: +340 ×2 关卡收藏品 Запустить УРОВНЕЙ ёЁ ≤ ≥ → ← — − … ° ² · √";
        foreach (var font in new[] { Font.Display, Font.Plain })
        {
            foreach (char letter in texts.Replace(" ", "")) Assert.True(Width(letter, font) > 0, $"{letter}");
            Assert.Empty(TakeLog());
            // A glyph that no font has gets a placeholder, and one warning.
            Assert.True(Width('\u1234', font) > 0 && Width('\u1234', font) > 0);
            Assert.Single(TakeLog());
        }

        float Width(char letter, Font font)
        {
            var label = Label($"{letter}");
            label.Style = new(20, Color.White) { Font = font };
            return label.Measure().X;
        }
    }

    [Theory]
    [InlineData("{gold|two} planks", "two planks")]
    [InlineData("{#FF8800|{go|two}} planks", "two planks")]
    [InlineData("{0} of {missing} {a|b", "{0} of {missing} {a|b")]
    public void MarkupChangesTheStyleAndOtherBracesStay(string marked, string plain)
    {
        var expected = Label(plain);
        expected.IsPlain = true;
        Assert.Equal(expected.Measure().X, Label(marked).Measure().X, .1f);
    }

    [Fact]
    public void SizesAndIconsCountInTheMeasure()
    {
        Assert.Equal(2 * Label("wide").Measure().X, Label("{2|wide}").Measure().X, .1f);
        Assert.Equal(Label("a a").Measure().X + 1.24f * 28 + .27f * 28, Label("a {coin} a").Measure().X, .1f);
    }

    [Fact]
    public void LinesBreakBetweenWordsAndBetweenChineseCharacters()
    {
        var words = Label("one two three");
        float width = Label("one two").Measure().X + 1;
        Assert.Equal(2 * words.Measure().Y, words.Measure(width).Y, .01f);
        Assert.True(words.Measure(width).X <= width);
        var chinese = Label("关卡关卡关卡");
        Assert.Equal(2 * chinese.Measure().Y, chinese.Measure(chinese.Measure().X * .6f).Y, .01f);
    }
}
