using System.Collections;
using Art.Rewards;
using Engine;
using Engine.Rendering;
using Modules.UiKit;

namespace Metagame;

/// <summary>Loads the portraits and templates of the screens after a result, one in each frame, so that no first showing hitches.</summary>
sealed class BoothPreloader : Component
{
    static readonly PerWorld<bool> hasBegun = new(() => false);

    static readonly string[] screens =
    [
        UiScreenType.Gallery, UiScreenType.SingleChest, UiScreenType.ThreeItemShop, UiScreenType.ChestRoom, UiScreenType.Roulette,
        UiScreenType.PowerMeter, UiScreenType.Builder,
    ];

    /// <summary>Referenced from here, so that no room switch frees them.</summary>
    readonly List<object?> loaded = [];

    /// <summary>Does nothing the second time.</summary>
    public static void Begin()
    {
        if (hasBegun.Value) return;
        hasBegun.Value = true;
        new SceneObject("Booth Preloader").AddComponent<BoothPreloader>().SceneObject.KeepAcrossScenes();
    }

    protected override void OnStarted() => StartRoutine(Load());

    IEnumerator Load()
    {
        foreach (string subject in PortraitSources.Subjects)
        {
            loaded.Add(Assets.Load<Sprite>(PortraitSources.PortraitOf(subject)));
            yield return null;
        }
        // The parts first: a screen's template would build all of its own in one frame.
        foreach (string path in Assets.In(Booth.Parts).Concat(screens.Select(static type => UiItemTemplate.Screens + type)))
        {
            var template = Assets.Load<SceneObject>(path)!;
            loaded.Add(template);
            yield return null;
            // The first copy of a component class compiles the code that copies it.
            Destroy(Instantiate(template, prepare: static copy => copy.SetActive(false)));
            yield return null;
        }
    }
}
