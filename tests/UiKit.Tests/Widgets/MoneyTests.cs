using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace UiKit.Tests.Widgets;

public sealed class MoneyTests : WorldTest
{
    readonly List<string> calls = [];
    readonly MoneyWidget money;

    public MoneyTests()
    {
        money = Modules.UiKit.Widgets.Money(Canvas.Make("Canvas").Transform);
        money.OnFlightStart += () => calls.Add("start");
        money.OnFlightEnd += () => calls.Add("end");
        money.Initialize(5);
    }

    [Fact]
    public void ANewFlightLetsTheOldOneArriveFirst()
    {
        money.CreateVisualMoney(money.Transform, 3);
        Play(.3f);
        Assert.Equal(3, money.flightRoot!.Children.Count);
        money.CreateVisualMoney(money.Transform, 2);
        Play(.1f);
        Assert.Equal(["start", "end", "start"], calls);
        Assert.Equal(2, money.flightRoot.Children.Count);
        Play(1.1f);
        Assert.Equal("end", calls[^1]);
        Assert.Empty(money.flightRoot.Children);
    }

    [Fact]
    public void AFlightWithoutCoinsStillBeginsAndEnds()
    {
        money.visualMoneyCount = 0;
        money.CreateVisualMoney(money.Transform);
        Play(1.2f);
        Assert.Equal(["start", "end"], calls);
    }

    [Fact]
    public void TheAmountIsWhatIsWritten()
    {
        money.SetValueWithBounce(7);
        money.SetValueWithBounce(9);
        Assert.Equal(9, money.MoneyCount);
        Play(.3f);
        Assert.Equal(Vector3.One, money.Transform.LocalScale);
        money.moneyText.Text = "many";
        Assert.Equal(0, money.MoneyCount);
    }

    [Fact]
    public void ABurstThatIsCutShortStillReports()
    {
        int ends = 0;
        var burst = new SceneObject("Burst").AddComponent<CoinsFlightController>(made =>
        {
            made.targetRoot = new SceneObject("Target").Transform;
            made.coinPrefab = Template.Make("Coin", _ => { });
        });
        burst.ProcessCoinsAnimation(burst.Transform, () => ends++);
        Play(.2f);
        Assert.Equal(5, burst.targetRoot.Children.Count);
        burst.SceneObject.SetActive(false);
        Play();
        Assert.Equal((1, 0), (ends, burst.targetRoot.Children.Count));
    }
}
