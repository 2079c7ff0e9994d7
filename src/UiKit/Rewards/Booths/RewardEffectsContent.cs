using Art;
using Art.Rewards;
using Engine;

namespace Modules.UiKit;

/// <summary>The templates of the effects that the power meters instantiate.</summary>
sealed class RewardEffectsContent : ContentModule
{
    public override void Register()
    {
        Assets.Register(RewardEffects.Lamp, BuildLamp);
        Assets.Register(RewardEffects.LampBurst, static root => RewardEffects.AddBurst(root, count: 7, speed: 150, size: .22f));
        Assets.Register(RewardEffects.PrizeBurst, static root => RewardEffects.AddBurst(root, count: 26, speed: 420, size: .44f));
        foreach (int strike in Enumerable.Range(1, HighStriker.Strikes))
            Assets.Register(RewardEffects.Hit(strike),
                root => RewardEffects.AddBurst(root, count: 10 * strike, speed: 300 + 170 * strike, size: .3f + .1f * strike));
    }

    static void BuildLamp(SceneObject root)
    {
        const float GlowRadius = 40, GlowAlpha = .9f, BulbRadius = 11.5f;
        const int GlowOrder = 2, BulbOrder = 3;
        ScreenLayers.SortAboveScreen(root.Transform.Glow(default, GlowRadius, Palette.GoldDark.WithAlpha(GlowAlpha)), GlowOrder);
        ScreenLayers.SortAboveScreen(root.Transform.Dot(default, BulbRadius, Color.Hex(0xFFFBE6)), BulbOrder);
    }
}
