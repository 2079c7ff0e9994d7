using Modules.UiKit;

namespace UiKit.Tests.Utilities;

public sealed class TextTests
{
    [Theory]
    [InlineData(999, false, "999")]
    [InlineData(1000, false, "1K")]
    [InlineData(1234, false, "1.23K")]
    [InlineData(999_999, false, "1000K")]
    [InlineData(1.5e6f, false, "1.5M")]
    [InlineData(2e15f, false, "2aa")]
    [InlineData(123_456, true, "123K")]
    [InlineData(45_678, true, "45.7K")]
    [InlineData(12.34f, true, "12.3")]
    [InlineData(5, true, "5")]
    [InlineData(float.PositiveInfinity, false, "Infinity")]
    public void LargeNumbersAreAbbreviated(float value, bool isThreeDigits, string expected) =>
        Assert.Equal(expected, value.ToShortFormat(isThreeDigits));

    [Theory]
    [InlineData(59, "59s")]
    [InlineData(60, "1m:0s")]
    [InlineData(3725, "1h:2m")]
    [InlineData(90_061, "1d:1h")]
    public void TimesShowTheirLargestUnits(long seconds, string expected) => Assert.Equal(expected, seconds.ToTimeString());

    [Theory]
    [InlineData(2, "2")]
    [InlineData(2.54f, "2.5")]
    public void OnlyFractionsShowADecimal(float value, string expected) => Assert.Equal(expected, value.RoundToUiView());
}
