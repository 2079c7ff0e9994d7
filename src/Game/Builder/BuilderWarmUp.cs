using System.Collections;
using System.Diagnostics;
using Art.Builder;
using Engine;
using Engine.Rendering;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>
/// Prepares the builder's template, meshes and portraits a little each frame, while the player looks at a result or the lobby.
/// Done on demand, they would freeze the first frames of the first visit. What is left when the scene ends is done the next time.
/// </summary>
public sealed class BuilderWarmUp : Component
{
    const double MillisecondsPerFrame = 3;

    /// <summary>Seconds left to the entrance of the screen that it works behind.</summary>
    const float StartDelay = .5f;

    /// <summary>Does nothing without a window.</summary>
    public static void Start()
    {
        if (Renderer.IsAvailable) new SceneObject("Builder Warm-up").AddComponent<BuilderWarmUp>();
    }

    protected override void OnStarted() => StartRoutine(Run());

    /// <summary>Whether a part can be seen in the next visit: of the variants, only those that are built or about to be offered.</summary>
    static bool IsNeeded(Renderable part, BuilderUnlockService unlocks, string? nextItemId)
    {
        if (part.GetComponentInParent<ItemGroup>(includeInactive: true) is not { } group || group.ItemId == nextItemId) return true;
        var variant = Array.Find(group.variants, variant => part.Transform.IsDescendantOf(variant.gameObject.Transform));
        return variant == null || variant.variantId == unlocks.GetUnlockedVariantId(group.ItemId);
    }

    IEnumerator Run()
    {
        yield return Wait.RealSeconds(StartDelay);
        // The guests are most of the work of building the template.
        foreach (string guest in Island.All.SelectMany(island => island.Plots).Select(plot => plot.Guest?.Name).OfType<string>().Distinct())
        {
            Assets.Load<SceneObject>($"Rigs/{guest}");
            yield return null;
        }
        var unlocks = BuilderService.Service!.UnlockService;
        var next = unlocks.NextItem;
        var world = Assets.Load<SceneObject>(FunFairContent.World)!;
        yield return null;

        var parts = world.GetComponentsInChildren<Renderable>(includeInactive: true).FindAll(part => IsNeeded(part, unlocks, next?.Id));
        var sprites = (next?.Variants ?? []).Select(variant => variant.Sprite)
            .Concat(parts.OfType<SpriteRenderer>().Select(poster => poster.Sprite))
            .Concat(world.GetComponentsInChildren<DecorObject>(includeInactive: true).Select(decor => decor.Icon));
        var portraits = new Queue<Portrait>(sprites.Select(sprite => sprite?.Texture).OfType<Portrait>());
        var meshes = new Queue<MeshShape>(parts.OfType<MeshRenderer>().Select(part => part.Mesh).OfType<MeshShape>());
        var painting = Task.CompletedTask;
        while (portraits.Count + meshes.Count > 0)
        {
            long start = Stopwatch.GetTimestamp();
            while (painting.IsCompleted && portraits.TryDequeue(out var portrait)) painting = portrait.PaintAhead();
            while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsPerFrame && meshes.TryDequeue(out var mesh))
                mesh.Prepare();
            yield return null;
        }
        Destroy(SceneObject);
    }
}
