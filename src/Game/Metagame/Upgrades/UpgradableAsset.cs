using Engine;
using Engine.Rendering;
using Gameplay;

/// <summary>A decoration of the lobby, which grows out of its place and shrinks back into it.</summary>
public sealed class UpgradableAsset : ContentAsset
{
    /// <summary>Whether it grows in, with its effect, when it is bought.</summary>
    [Authored] public bool NeedSpawnAnimation;

    /// <summary>A local point whose height it grows from.</summary>
    [Authored] public Vector3 pivot;
    [Authored] public SceneObject? fx;
    [Authored] public float fxScale = 1;

    /// <summary>The local points of the effect; the pivot if the list is empty.</summary>
    [Authored] public List<Vector3> fxPivots = [];

    float animationTimePassed;
    Curve? currentAnimation;

    public bool InDestroyingProcess { get; set; }

    /// <param name="animation">Its vertical scale over seconds; null destroys it at once.</param>
    public void DestroySelf(Curve? animation)
    {
        animationTimePassed = 0;
        currentAnimation = animation;
        InDestroyingProcess = true;
        if (animation == null) Destroy(SceneObject);
        else TimerComponent.Create(SceneObject, animation.LastTime, () => Destroy(SceneObject));
    }

    public void PlayCreatingAnimation(Curve animation)
    {
        if (!NeedSpawnAnimation) return;
        animationTimePassed = 0;
        currentAnimation = animation;
        CreateAndPlayFXes();
        // One that a timer creates is drawn before its first frame call, and would flash up at full height.
        SetHeight(animation.Evaluate(0));
    }

    public void CreateAndPlayFXes()
    {
        if (fx == null) return;
        foreach (var place in fxPivots.Count > 0 ? fxPivots : [pivot])
        {
            var effect = Instantiate(fx, Transform);
            effect.SetLayer(SceneObject.Layer);
            effect.Transform.LocalPosition = place;
            effect.Transform.LocalScale = new(fxScale);
            // It bursts now, before the decoration is flat and flattens the cloud.
            foreach (var system in effect.GetComponentsInChildren<Particles>())
            {
                if (!system.IsPlaying) continue;
                system.Simulate(Time.Delta, withChildren: false, restart: false);
                system.Play(withChildren: false);
            }
        }
    }

    protected override void OnFrame()
    {
        if (currentAnimation is not { } curve) return;
        animationTimePassed += Time.Delta;
        SetHeight(curve.Evaluate(animationTimePassed));
        if (animationTimePassed >= curve.LastTime) currentAnimation = null;
    }

    void SetHeight(float height)
    {
        Transform.LocalScale = new(1, height, 1);
        Transform.LocalPosition = new(0, (1 - height) * pivot.Y, 0);
    }
}
