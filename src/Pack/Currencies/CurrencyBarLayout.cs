using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Up to four currency counters in the top bar, beside a corner button. They close up when one is deactivated.</summary>
public sealed class CurrencyBarLayout
{
    /// <summary>The names of the currencies' icons.</summary>
    public const string Coins = "coin", Gems = "gem", Hammers = "hammer", Dice = "die";

    const float Width = 616, Height = 58, Margin = 18, Gap = 16, MaxCounterWidth = 176, AmountLeft = 52, AmountRight = 10;
    const float FlightSeconds = .7f;

    readonly CanvasGroup canvasGroup;
    readonly UiCurrencyHud.CurrencyData[] entries;

    public CurrencyBarLayout(Transform screen, params string[] icons)
    {
        Root = Kit.Group(screen, "Currencies", Width, Height).At(Anchors.TopLeft, Margin + Width / 2, TopBar.Y);
        canvasGroup = Root.AddComponent<CanvasGroup>();
        var row = Kit.Filling(Root, "Row");
        row.AddRowLayout(Gap, Anchors.Left);
        float counterWidth = MathF.Min(MaxCounterWidth, Width / icons.Length - Gap);
        entries = Array.ConvertAll(icons, icon =>
        {
            var counter = Kit.Counter(row, icon, "0", width: counterWidth);
            counter.Icon.Name = "Icon";
            counter.Amount.Rect.Fill(AmountLeft, 0, AmountRight, 0);
            return new UiCurrencyHud.CurrencyData
            {
                currencyCountText = counter.Amount,
                currencyRoot = counter.Rect,
                currencyAnimator = counter.SceneObject.AddEventAnimator("Purse"),
                currencyTrailPrefab = AddTrail(icon),
            };
        });
    }

    /// <summary>In the order of <see cref="CurrencyKeys.All"/>.</summary>
    public static string[] AllIcons => [Coins, Gems, Hammers, Dice];

    public RectTransform Root { get; }

    /// <summary>Adds a bar of all currencies to a booth. Its trails are drawn in front of the wheel or the meter.</summary>
    public static UiCurrencyHud AddBoothHud(Transform popup)
    {
        var hud = new CurrencyBarLayout(popup, AllIcons).AddHud(CurrencyKeys.All);
        foreach (var entry in hud.currencyData)
            entry.currencyTrailPrefab.GetComponent<RelativeSortingOrder>()!.order = RewardEffects.SortingOrder + 1;
        return hud;
    }

    /// <summary>Adds the component that drives the bar. It takes the store's key of each counter, in the order of the icons.</summary>
    public UiCurrencyHud AddHud(params string[] currencyTypes) => Root.AddComponent<UiCurrencyHud>(hud =>
    {
        const float CountSeconds = .4f, FadeSeconds = .2f, PulseSeconds = .1f;
        Vector3 pulse = new(1.12f);
        hud.canvasGroup = canvasGroup;
        hud.currencyUpdateDuration = CountSeconds;
        hud.defaultFactorAnimation.duration = FadeSeconds;
        hud.trailAnimation.duration = FlightSeconds;
        hud.scaleInCurrencyAnimation = new() { delay = FlightSeconds, duration = PulseSeconds, beginValue = Vector3.One, endValue = pulse };
        hud.scaleOutCurrencyAnimation = new()
        {
            delay = FlightSeconds + PulseSeconds,
            duration = PulseSeconds,
            beginValue = pulse,
            endValue = Vector3.One,
        };
        foreach (var (entry, type) in entries.Zip(currencyTypes)) entry.currencyType = type;
        hud.currencyData = entries;
    });

    /// <summary>The inactive template of a trail, which emits the currency's icon while it moves.</summary>
    SceneObject AddTrail(string icon)
    {
        var trail = Kit.Group(Root, $"Trail of {icon}");
        trail.SceneObject.SetActive(false);
        ClipSounds.AddOnEnable(trail.SceneObject, "Trail");
        return trail.AddComponent<Particles>(particles =>
        {
            particles.Texture = EventSprites.Of(icon).Texture;
            particles.IsUnscaled = true;
            particles.Duration = FlightSeconds;
            particles.Rate = 22;
            particles.Lifetime = .32f;
            particles.Size = (.46f, .6f);
            particles.Speed = (.2f, .8f);
            particles.StartRotation = (-20, 20);
            particles.SizeOverLifetime = Curve.Line(0, 1, 1, .4f);
        }).SortedAt(SortingOrders.Dimmer + 1).SceneObject;
    }
}
