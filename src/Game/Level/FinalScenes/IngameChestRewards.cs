using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>The "+N" label and coin that rise over the chest, in unscaled time.</summary>
public sealed class IngameChestRewards : Component
{
    const int DebugCoins = 85;

    [Authored] public Transform rootTransform = null!;
    [Authored] public Label text = null!;
    [Authored] public MeshRenderer coinMeshRenderer = null!;

    /// <summary>Height, scale and alpha over seconds. The label lives as long as the longest curve.</summary>
    [Authored] public Curve rootY = null!, rootYSize = null!, rootXSize = null!, alphaCurve = null!;

    /// <summary>Set it to try the label: it plays in the next frame, and the switch clears itself.</summary>
    [Authored] public bool PlayDebug;

    Vector3 defaultRootTransformLocalPosition;
    float lifeTime, animationLength, defaultOutline;

    /// <summary>The time of a curve's last key, in seconds.</summary>
    public static float GetAnimationLength(Curve curve) => curve.LastTime;

    public void Play(int rewardedCoinsCount)
    {
        text.Text = $"+{rewardedCoinsCount}";
        animationLength = new[] { rootY, rootYSize, rootXSize, alphaCurve }.Max(GetAnimationLength);
        lifeTime = 0;
        UpdateState();
        rootTransform.SceneObject.SetActive(true);
    }

    protected override void OnCreated()
    {
        defaultRootTransformLocalPosition = rootTransform.LocalPosition;
        defaultOutline = coinMeshRenderer.OwnMaterial.Outline;
    }

    protected override void OnFrame()
    {
        if (PlayDebug)
        {
            PlayDebug = false;
            Play(DebugCoins);
        }
        if (!rootTransform.SceneObject.ActiveSelf) return;
        lifeTime += Time.UnscaledDelta;
        UpdateState();
        if (lifeTime > animationLength) rootTransform.SceneObject.SetActive(false);
    }

    public void UpdateState()
    {
        float time = MathF.Min(lifeTime, animationLength), alpha = alphaCurve.Evaluate(time);
        rootTransform.LocalPosition = defaultRootTransformLocalPosition + Vector3.UnitY * rootY.Evaluate(time);
        rootTransform.LocalScale = new(rootXSize.Evaluate(time), rootYSize.Evaluate(time), 1);
        text.Alpha = alpha;
        var coin = coinMeshRenderer.OwnMaterial;
        coin.Color = coin.Color.WithAlpha(alpha);
        // Outlines are opaque, so this one thins out instead of fading.
        coin.Outline = defaultOutline * alpha;
    }
}
