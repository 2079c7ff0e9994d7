using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>A purse that bounces when its amount changes, and into which coins fly.</summary>
public class MoneyWidget : Component
{
    const float BounceScale = 1.1f, BounceTime = .09f;

    [Authored] public Label moneyText = null!;
    [Authored] public Transform bounceRoot = null!;

    /// <summary>Where coins fly to, and what they look like.</summary>
    [Authored] public Image currencyIcon = null!;
    [Authored] public UiSoundPlayer flightSoundPlayer = null!;
    [Authored] public SceneObject visualMoneyPrefab = null!;

    /// <summary>Holds the flying coins, so that they pass before everything else; the widget itself if there is none.</summary>
    [Authored] public Transform? flightRoot;

    /// <summary>For callers that don't say how many coins fly.</summary>
    [Authored] public int visualMoneyCount = 8;
    [Authored] public float appearDuration = .5f;
    [Authored] public float flightDuration = .5f;

    /// <summary>How far the coins scatter, in world units.</summary>
    [Authored] public float radiusAppearMoney = .65f;

    object bounceSequenceToken = new(), flightMoneySequenceToken = new();

    public event Action? OnFlightStart;
    public event Action? OnFlightEnd;

    public virtual int MoneyCount
    {
        get => moneyText.Text.ParseInt();
        set => moneyText.Text = value.ToString();
    }

    /// <summary>What still moves from before goes on by itself.</summary>
    public virtual void Initialize(int count)
    {
        MoneyCount = count;
        bounceSequenceToken = new();
        flightMoneySequenceToken = new();
    }

    public virtual void SetValueWithBounce(int value)
    {
        MoneyCount = value;
        if (Tweens.AnyOf(bounceSequenceToken)) return;
        new Sequence().Append(bounceRoot.ScaleTo(BounceScale, BounceTime).Eased(Ease.Linear))
            .Append(bounceRoot.ScaleTo(1, BounceTime).Eased(Ease.Linear)).WithId(bounceSequenceToken);
    }

    /// <summary>Lets coins pop out of a place, scatter, and fly home. A flight that is still on its way arrives first.</summary>
    public virtual void CreateVisualMoney(Transform appearRoot, int count = 0)
    {
        Tweens.Kill(flightMoneySequenceToken, complete: true);
        var flight = new Sequence().WithId(flightMoneySequenceToken).OnStart(() => OnFlightStart?.Invoke());
        if (count <= 0) count = visualMoneyCount;
        for (int i = 0; i < count; i++) flight.Insert(0, FlyCoin(appearRoot.Position));
        flight.CallAt(appearDuration, flightSoundPlayer.Play);
        flight.OnComplete(() => OnFlightEnd?.Invoke());
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(bounceSequenceToken);
        Tweens.Kill(flightMoneySequenceToken);
    }

    Sequence FlyCoin(Vector3 from)
    {
        var coin = Instantiate(visualMoneyPrefab, flightRoot ?? Transform);
        coin.SetActive(true);
        if (coin.GetComponent<Image>() is { } image)
        {
            image.Sprite = currencyIcon.Sprite;
            image.Icon = currencyIcon.Icon;
            image.Rect.SizeDelta = currencyIcon.Rect.Size;
        }
        var at = coin.Transform;
        at.Position = from;
        at.LocalScale = Vector3.Zero;
        var scattered = from + radiusAppearMoney * GameRandom.InsideSphere();
        return new Sequence().Append(at.ScaleTo(1, appearDuration).Eased(Ease.OutQuart))
            .Join(at.MoveTo(scattered, appearDuration).Eased(Ease.OutQuart))
            .Append(at.MoveTo(currencyIcon.Rect.WorldCenter, flightDuration).Eased(Ease.OutQuart).OnComplete(() => Destroy(coin)));
    }
}
