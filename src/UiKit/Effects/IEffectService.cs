using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel;

public interface IEffectSettings
{
    /// <summary>The templates of the effects. An effect's name is that of its asset, without folders.</summary>
    List<AssetLink> EffectAssetLinks { get; }
}

/// <summary>A source of pooled effects, by name.</summary>
public interface IEffectService
{
    void Initialize(IEffectSettings effectSettings);

    /// <summary>An active effect that nobody has played yet. Null for an empty or unknown name.</summary>
    /// <param name="effectName">Its name in the catalogue.</param>
    /// <param name="isLooped">Counts only with <paramref name="shouldOverrideLoops"/>; the caller must then return the effect.</param>
    /// <param name="position">In the space that <paramref name="transformMode"/> names.</param>
    /// <param name="rotation">In the same space. The default is no rotation.</param>
    /// <param name="parent">Null for the scene's root.</param>
    /// <param name="transformMode">How it is placed.</param>
    /// <param name="shouldOverrideLoops">Whether <paramref name="isLooped"/> replaces the template's own setting.</param>
    EffectHandler? CreateSystem(string? effectName, bool isLooped, Vector3 position = default, Quaternion rotation = default,
        Transform? parent = null, TransformMode transformMode = TransformMode.World, bool shouldOverrideLoops = false);

    /// <summary>Creates an effect at local scale one and plays it. Null for an empty or unknown name.</summary>
    EffectHandler? PlaySystemOnce(string? name, Vector3 position = default, Quaternion rotation = default, Transform? parent = null,
        TransformMode transformMode = TransformMode.World);

    /// <summary>Ends an effect at once. Null, or one that is in its pool already, is ignored.</summary>
    void ReturnHandlerToPool(EffectHandler? handler);
}
