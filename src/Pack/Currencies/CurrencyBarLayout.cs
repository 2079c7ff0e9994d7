using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Up to four purses in the upper row, with room for a button in the corner. They close up when one is switched off.</summary>
public sealed class CurrencyBarLayout
{
    public const string Coins = "coin", Gems = "gem", Hammers = "hammer", Dice = "die";

    const float Room = 616, Gap = 16, Widest = 176, FlightSeconds = .7f;

    public CurrencyBarLayout(Transform screen, params string[] icons)
    {
        Root = Kit.Group(screen, "Currencies", Room, 58).At(Anchors.TopLeft, 18 + Room / 2, Fittings.TopRow);
        Group = Root.AddComponent<CanvasGroup>();
        var row = Kit.Filling(Root, "Row");
        row.AddComponent<HorizontalLayoutGroup>(line => (line.Spacing, line.Alignment) = (Gap, Anchors.Left));
        float width = MathF.Min(Widest, Room / icons.Length - Gap);
        Purses = icons.ToDictionary(icon => icon, icon =>
        {
            var counter = Kit.Counter(row, icon, "0", width: width);
            counter.Icon.Name = "Icon";
            counter.Amount.Rect.Fill(52, 0, 10, 0);
            return new Purse(counter.Rect, counter.Amount, counter.SceneObject.AddEventAnimator("Purse"), AddTrail(icon));
        });
    }

    public RectTransform Root { get; }

    public CanvasGroup Group { get; }

    /// <summary>By the names of their icons.</summary>
    public IReadOnlyDictionary<string, Purse> Purses { get; }

    /// <summary>A live bar of all currencies for a booth, whose trails fly before the wheel or the meter.</summary>
    public static UiCurrencyHud AddBoothHud(Transform popup)
    {
        var bar = new CurrencyBarLayout(popup, Coins, Gems, Hammers, Dice);
        foreach (var purse in bar.Purses.Values) purse.Trail.GetComponent<RelativeSortingOrder>()!.order = RewardEffects.SortingOrder + 1;
        return bar.AddHud(CurrencyKeys.All);
    }

    /// <summary>Makes the bar live. It takes the store's key of each purse, in the order of the icons.</summary>
    public UiCurrencyHud AddHud(params string[] currencyTypes) => Root.AddComponent<UiCurrencyHud>(hud =>
    {
        const float CountSeconds = .4f, FadeSeconds = .2f, PulseSeconds = .1f;
        Vector3 pulse = new(1.12f);
        hud.canvasGroup = Group;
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
        hud.currencyData = [.. Purses.Values.Zip(currencyTypes, static (purse, type) => new UiCurrencyHud.CurrencyData
        {
            currencyType = type,
            currencyCountText = purse.Amount,
            currencyRoot = purse.Root,
            currencyAnimator = purse.Animator,
            currencyTrailPrefab = purse.Trail,
        })];
    });

    /// <summary>Leaves a line of its currency behind while it is moved.</summary>
    SceneObject AddTrail(string icon)
    {
        var trail = Kit.Group(Root, $"Trail of {icon}");
        trail.SceneObject.SetActive(false);
        ClipSounds.AddOnEnable(trail.SceneObject, "Trail");
        return trail.AddComponent<Particles>(pieces =>
        {
            pieces.Texture = EventSprites.Of(icon).Texture;
            pieces.IsUnscaled = true;
            pieces.Duration = FlightSeconds;
            pieces.Rate = 22;
            pieces.Lifetime = .32f;
            pieces.Size = (.46f, .6f);
            pieces.Speed = (.2f, .8f);
            pieces.StartRotation = (-20, 20);
            pieces.SizeOverLifetime = Curve.Line(0, 1, 1, .4f);
        }).Lifted(Layering.Fade + 1).SceneObject;
    }

    /// <summary>Its animator knows "Bounce"; the trail is switched off, to be copied.</summary>
    public sealed record Purse(RectTransform Root, Label Amount, Animator Animator, SceneObject Trail);
}
