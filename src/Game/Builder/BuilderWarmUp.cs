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
/// It also frees what earlier visits needed and the next doesn't, such as the variants that the player didn't choose.
/// </summary>
public sealed class BuilderWarmUp : Component
{
    const double MillisecondsPerFrame = 3;

    /// <summary>Seconds left to the entrance of the screen that it works behind.</summary>
    const float StartDelay = .5f;

    /// <summary>Whether the code that builds the template has run before. Its first run is most of the first build's time.</summary>
    static readonly PerWorld<bool> isCodeWarm = new(() => false);

    Action? onReady;

    /// <summary>Does nothing without a window.</summary>
    public static void Start()
    {
        if (Renderer.IsAvailable) new SceneObject("Builder Warm-up").AddComponent<BuilderWarmUp>();
    }

    /// <summary>
    /// Starts with the greatest part, the world itself, done at once: in the next frame, which takes long, and which the overlay must
    /// cover. The frame after that calls back. Without a window or a builder, the callback is all that happens.
    /// </summary>
    public static void StartBehindOverlay(Action onReady)
    {
        if (!Renderer.IsAvailable || BuilderService.Service == null) onReady();
        else new SceneObject("Builder Warm-up").AddComponent<BuilderWarmUp>(made => made.onReady = onReady);
    }

    protected override void OnStarted()
    {
        // First, so that even an exception doesn't leave the screen covered.
        StartRoutine(Run());
        if (onReady != null) CreateWorld();
    }

    static void CreateWorld()
    {
        (BuilderService.Service as BuilderService)?.CreateWorldAhead();
        isCodeWarm.Value = true;
        // Each collection moves what survives up by one generation. After two, those that come while the player looks at the result
        // are short, as they only go through what is new.
        GC.Collect(1);
        GC.Collect(1);
    }

    /// <summary>Whether a part can be seen in the next visit: of the variants, only those that are built or about to be offered.</summary>
    static bool IsNeeded(Renderable part, BuilderUnlockService unlocks, string? nextItemId)
    {
        if (part.GetComponentInParent<ItemGroup>(includeInactive: true) is not { } group || group.ItemId == nextItemId) return true;
        var variant = Array.Find(group.variants, variant => part.Transform.IsDescendantOf(variant.gameObject.Transform));
        return variant == null || variant.variantId == unlocks.GetUnlockedVariantId(group.ItemId);
    }

    static IEnumerable<Sprite?> SpritesOf(ItemData? item) => (item?.Variants ?? []).Select(variant => variant.Sprite);

    static IEnumerable<Sprite?> PostersOf(List<Renderable> parts) => parts.OfType<SpriteRenderer>().Select(poster => poster.Sprite);

    static IEnumerable<Portrait> PortraitsOf(IEnumerable<Sprite?> sprites) => sprites.Select(sprite => sprite?.Texture).OfType<Portrait>();

    static IEnumerable<MeshShape> MeshesOf(List<Renderable> parts) =>
        parts.OfType<MeshRenderer>().Select(part => part.Mesh).OfType<MeshShape>();

    IEnumerator Run()
    {
        yield return null;
        onReady?.Invoke();
        yield return Wait.RealSeconds(StartDelay);
        // Loading the characters is most of the work of building the template, and the first use of its code most of the rest.
        var guests = Island.All.SelectMany(island => island.Plots).Select(plot => plot.Guest?.Name).OfType<string>();
        foreach (string character in guests.Append(BuilderWorld.Judge).Distinct())
        {
            Assets.Load<SceneObject>($"Rigs/{character}");
            yield return null;
        }
        foreach (var island in isCodeWarm.Value ? [] : Island.All)
        {
            BuilderWorld.WarmUp(island);
            yield return null;
        }
        isCodeWarm.Value = true;
        var unlocks = BuilderService.Service!.UnlockService;
        var next = unlocks.NextItem;
        var world = Assets.Load<SceneObject>(FunFairContent.World)!;
        Template.PrepareCopying(world);
        yield return null;

        var allParts = world.GetComponentsInChildren<Renderable>(includeInactive: true);
        var parts = allParts.FindAll(part => IsNeeded(part, unlocks, next?.Id));
        var decorIcons = world.GetComponentsInChildren<DecorObject>(includeInactive: true).Select(decor => decor.Icon);
        var portraits = new Queue<Portrait>(PortraitsOf(SpritesOf(next).Concat(PostersOf(parts)).Concat(decorIcons)));
        var meshes = new Queue<MeshShape>(MeshesOf(parts));
        foreach (var mesh in MeshesOf(allParts).Except(meshes)) mesh.Release();
        foreach (var portrait in PortraitsOf(BuilderData.Instance.ItemsUnlockOrder.SelectMany(SpritesOf)).Except(portraits))
            portrait.Release();

        var painting = Task.CompletedTask;
        while (portraits.Count + meshes.Count > 0)
        {
            long start = Stopwatch.GetTimestamp();
            while (painting.IsCompleted && portraits.TryDequeue(out var portrait)) painting = portrait.PaintAhead();
            while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsPerFrame && meshes.TryDequeue(out var mesh))
                mesh.PrepareAhead();
            yield return null;
        }
        Destroy(SceneObject);
    }
}
