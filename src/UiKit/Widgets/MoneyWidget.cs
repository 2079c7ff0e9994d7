using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>A currency counter that bounces when its amount changes, and into which coins fly.</summary>
public class MoneyWidget : Component
{
    const float BounceScale = 1.1f, BounceTime = .09f;

    [Authored] public Label moneyText = null!;
    [Authored] public Transform bounceRoot = null!;

    /// <summary>Where coins fly to, and what they look like.</summary>
    [Authored] public Image currencyIcon = null!;
    [Authored] public UiSoundPlayer flightSoundPlayer = null!;
    [Authored] public SceneObject visualMoneyPrefab = null!;

    /// <summary>Holds the flying coins, so that they are drawn in front; null for the widget itself.</summary>
    [Authored] public Transform? flightRoot;

    /// <summary>The number of coins when the caller passes no count.</summary>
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

    /// <summary>Sets the amount and takes new tween ids; earlier tweens run to their end.</summary>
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

    /// <summary>Spawns coins that scatter and fly to the icon. A running flight is completed first.</summary>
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
        var transform = coin.Transform;
        transform.Position = from;
        transform.LocalScale = Vector3.Zero;
        var scattered = from + radiusAppearMoney * GameRandom.InsideSphere();
        return new Sequence().Append(transform.ScaleTo(1, appearDuration).Eased(Ease.OutQuart))
            .Join(transform.MoveTo(scattered, appearDuration).Eased(Ease.OutQuart))
            .Append(transform.MoveTo(currencyIcon.Rect.WorldCenter, flightDuration).Eased(Ease.OutQuart).OnComplete(() => Destroy(coin)));
    }
}
